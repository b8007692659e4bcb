namespace Vardholm.Client;

// What the rest of the client needs of city screens until src/Client/City has it.

public sealed class TemplierPanelScript : Component
{
    public string originPanel = "";

    public void Init() { }

    /// <summary>The templars of a skill.</summary>
    public static string GetTemplierTypeByID(int skillId) => "";
}
