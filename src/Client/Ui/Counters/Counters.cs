using System.Numerics;

namespace Vardholm.Client;

/// <summary>The counters of the HUD with all that belongs to them: the number that rolls, the difference below it, what flies to its icon.</summary>
public static class Counters
{
    /// <param name="unseen">How much the player has already, but is yet to be shown.</param>
    public static Chip Gold(Func<double>? unseen = null) => Counter("gold", Events.Gold, Events.WaitGold, unseen);

    /// <param name="unseen">How many the player has already, but is yet to be shown.</param>
    public static Chip Sapphires(Action buy, Func<double>? unseen = null)
    {
        var chip = Counter("sapphire", Events.Sapphire, Events.WaitSapphire, unseen);
        chip.Plus = buy;
        return chip;
    }

    /// <summary>What flies to a counter of gold. Put it above all screens.</summary>
    public static Widget FlyingGold(Chip counter) => Flying(counter.Icon, "gold", Events.AnimatedGold, Events.AnimatedGoldLoc, Events.WaitGold);

    public static Widget FlyingSapphires(Chip counter) =>
        Flying(counter.Icon, "sapphire", Events.AnimatedSapphire, Events.AnimatedSapphireLoc, Events.WaitSapphire);

    /// <param name="bar">Of the player's plate.</param>
    public static Widget FlyingExperience(Node bar) => Flying((Widget)bar, "xp", "", Events.AnimatedXpLoc, Events.WaitXp);

    /// <summary>Lets something won fly from a place on the map to its counter.</summary>
    /// <param name="flight">The event of the counter that takes an amount and a place.</param>
    public static void Fly(string flight, double amount, Vector3 from)
    {
        var renderer = hub.Scene.Renderer;
        var at = renderer.Camera.ToScreen(from, renderer.Size);
        var won = new HarvestManager.AmountAndLoc
        {
            amount = (long)amount,
            locx = at.X,
            locy = at.Y,
        };
        UIEventManager.TriggerEvent(flight, Json.Write(won));
    }

    static Chip Counter(string icon, string changes, string waits, Func<double>? unseen)
    {
        var difference = new UINumberPopUp();
        var chip = new Chip(icon);
        chip.Amount.Add(
            new UIScrollingNumber
            {
                Event = changes,
                WaitEvent = waits,
                popUp = difference,
                Unseen = unseen,
            }
        );
        chip.Change.Sprites = [icon];
        chip.Change.Add(difference);
        return chip;
    }

    static Stack Flying(Widget goal, string icon, string from, string fromPlace, string waits)
    {
        var sparks = new Sparks
        {
            Size = 56,
            Speed = 320,
            Spark = (c, size) => Icons.Draw(c, icon, 0, 0, size),
            Active = false,
        };
        return new()
        {
            Children = [sparks],
            Components =
            [
                new UIAnimatedParticleUIG
                {
                    Event = from,
                    locEvent = fromPlace,
                    WaitEvent = waits,
                    ps = sparks,
                    icon = goal,
                },
            ],
        };
    }
}
