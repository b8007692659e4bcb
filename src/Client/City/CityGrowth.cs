namespace Vardholm.Client;

/// <summary>Whether an own city can grow by a level now, and why not.</summary>
public static class CityGrowth
{
    static GameManager hub => GameManager.instance!;
    static MyPlayerData me => hub.gameData.player;

    /// <summary>An army on its way could not be held by the wall.</summary>
    static bool IsLocked(CityData city) => GameSettings.lockLevelUpOnAttack && hub.gameData.GetEnemyMovementCountToCity(city._id) > 0;

    public static bool IsPossible(CityData city) => Utils.isMe(city.player_id) && !city.isTemple && me.gold >= city.LevelUpCost && !IsLocked(city);

    /// <summary>What the level-up buttons do: one level more, or the reason why there is none.</summary>
    public static void Click(CityData city)
    {
        if (IsPossible(city))
            hub.actionController.OnClickLevelUpButton();
        else if (IsLocked(city))
            Explain(Utils.Text("VH_LOCKLEVELUP"), VHPopUpType.ERROR);
        else
            Explain(
                Utils.texts.Format(
                    "VH_RING_POOR",
                    NumberFormat.Format(city.LevelUpCost),
                    NumberFormat.Format(Math.Ceiling(city.LevelUpCost - me.gold))
                ),
                VHPopUpType.PLAYER
            );
    }

    static void Explain(string why, VHPopUpType kind) => hub.popup.Set(why, Utils.Text("VH_OK"), null, kind);
}
