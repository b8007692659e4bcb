namespace Vardholm.Client;

// What the rest of the client needs of armies until src/Client/Army has it.

public sealed class MovementPanel : Component
{
    public void Init() { }
}
