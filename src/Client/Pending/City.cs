namespace Vardholm.Client;

// What the rest of the client needs of city screens until src/Client/City has it.

public sealed class CitySkinDataBase : Component;

public sealed class TemplierPanelScript : Component
{
    public void Init() { }
}
