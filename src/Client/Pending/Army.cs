namespace Vardholm.Client;

// What the rest of the client needs of armies until src/Client/Army has it.

public sealed class ActionController : Component
{
    /// <summary>The selected city: an empty record when there is none.</summary>
    public CityData clickedCity = new();
    public CityData? lastSelectedCity;
    public bool isLevelingUp;

    /// <summary>The next tap on a city chooses a target.</summary>
    public bool WaitForTargetCity => false;

    /// <summary>A tap on the city or camp of a tile.</summary>
    public void ClicOnTile(Loc position, bool IsZoomed) { }

    public void OnGetSelectiveReport(VHResponseInfo answer) { }

    public void CreateMovementInScene(MovementData movementData, ArmyMovementMono.Type type) { }
}

public static class ArmyMovementMono
{
    public enum Type
    {
        From,
        ToEnemy,
        ToFriend,
    }
}

public sealed class MovementPanel : Component
{
    public void Init() { }
}

public sealed class PendingReportController : Component
{
    public void OnGetReport(PvpBattleReportSocket report) { }

    public void OnGetReport(PveBattleReportSocket report) { }
}
