namespace Vardholm.Client;

// What the rest of the client needs of the map until src/Client/Map has it.

public sealed class InputControllerNew : Component
{
    public void BackButton() { }
}
