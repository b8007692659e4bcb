namespace Vardholm.Client;

// What the rest of the client needs of the developer tools until src/Client/DevTools has them.

public sealed class DevPanel : Component
{
    public void Init() { }

    public void DisplayVersion(string version) { }
}
