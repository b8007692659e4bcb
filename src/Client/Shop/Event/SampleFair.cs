/*
 * Fills the settings and the player with a made-up event and opens its shop for the gallery, once
 * plainly and once with the question for a stall. Open does the work for both screens: it must set
 * the data first, then start the manager, and only then switch the screen. The data is written
 * into shared settings and stays there afterwards.
 */
namespace Vardholm.Client;

/// <summary>The fair in full swing, for the gallery.</summary>
static class SampleFair
{
    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["ShopLiveOpsPanel"] = _ => new SampleGame("", hub => Open(hub)),
        ["ShopLiveOpsPanel-Buy"] = _ => new SampleGame("", hub => Open(hub).OpenBuyPanel("skill", GameSettings.shopLiveOps.content["skill"])),
    };

    static ShopLiveOpsPanel Open(GameManager hub)
    {
        ShopLiveOpsItem Stall(RewardData reward, int price, int limit, int daily = 0) =>
            new()
            {
                reward = reward,
                price = price,
                eventLimit = limit,
                dailyLimit = daily,
            };
        // The dates put now inside the window, and the name must be known to LiveOpsDatabase;
        // otherwise the panel would only say that the fair is over.
        GameSettings.shopLiveOps = new()
        {
            name = "harvest",
            currency = "moon",
            startDate = Utils.DateToString(Utils.dateNow.AddDays(-6)),
            endDate = Utils.DateToString(Utils.dateNow.AddDays(8)),
            content = new()
            {
                ["great"] = Stall(new() { bigChest = 1 }, 280, 1),
                ["sapphires"] = Stall(new() { saphirs = 50 }, 40, 3, 1),
                ["skydust"] = Stall(new() { sd = 100 }, 30, 6, 2),
                ["advisor"] = Stall(new() { coDay = 3 }, 90, 2),
                ["small"] = Stall(new() { chest = 1 }, 25, 10, 2),
                ["speed"] = Stall(new() { fAcc = 5 }, 20, 10),
                ["skill"] = Stall(new() { skillPoint = 1 }, 110, 3),
                ["trip"] = Stall(new() { fExStart = 1 }, 60, 2),
            },
        };
        me.liveOpsCurrency["moon"] = 128;
        // Chosen to show different states: the advisor is sold out at 2 of 2, and the small chest
        // has reached its 2 for today with 4 of 10 in all.
        me.liveOpsItemCounters = new()
        {
            ["advisor"] = new() { totalEvent = 2 },
            ["small"] = new() { daily = 2, totalEvent = 4 },
        };
        hub.shopLiveOpsManager.Init();
        hub.fsmController.SetTrigger(Screen.GamePlayEvent);
        // One step lets the scene act on the trigger before the panel is looked for.
        hub.Scene.Step(.1);
        return hub.Scene.First<ShopLiveOpsPanel>()!;
    }
}
