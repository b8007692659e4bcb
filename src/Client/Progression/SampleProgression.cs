namespace Vardholm.Client;

/// <summary>The player's progress, for the screens that show it.</summary>
static class SampleProgression
{
    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["LevelUpPanel"] = filling => new SampleGame("", hub => Reach(hub, filling == Filling.Empty ? 1 : 3)),
    };

    static void Reach(GameManager hub, int levels)
    {
        hub.gameData.player.level = 14;
        hub.uiManager.levelUpPanel!.SetReward(
            new()
            {
                l = 14 + levels,
                g = new()
                {
                    gold = 480,
                    army = 480,
                    skillPoint = levels,
                },
            }
        );
    }
}
