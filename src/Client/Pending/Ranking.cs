namespace Vardholm.Client;

// What the rest of the client needs of the season's end until src/Client/Ranking has it.

public sealed class EndSeasonPopup : Component
{
    public void Init() { }
}
