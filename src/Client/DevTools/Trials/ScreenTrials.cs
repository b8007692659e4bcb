/*
 * Offers two trials that go over the map through Trials.OnScreen. The first shows a toast for each
 * pairing of attack or defence with victory or defeat, all at once. The second leads one dialog
 * through a list of gestures.
 */
namespace Vardholm.Client;

/// <summary>Pieces of the interface that are seldom seen, or never together.</summary>
static class ScreenTrials
{
    static readonly string[] gestures = ["selling", "hard_selling", "selling_gold", "hard_selling_gold", "not_enough_money"];

    public static readonly IReadOnlyList<Trial> All = [new("All toasts of a battle", BattleToasts), new("The shop keeper's gestures", ShopKeeper)];

    static void BattleToasts()
    {
        var toasts = new VDNotifiationVerticalLayout();
        Trials.OnScreen(new Stack { Margin = 200, Children = [toasts] });
        foreach (bool isAttack in (bool[])[true, false])
        foreach (bool isVictory in (bool[])[true, false])
        {
            var toast = new VictoireDefeatNotif();
            toasts.Add(toast.Layout());
            toast.Setup(isAttack, isVictory, me.mainCityLoc);
        }
    }

    /// <summary>One after the other.</summary>
    static void ShopKeeper()
    {
        var dialog = new PopUpScript();
        Trials.OnScreen(dialog.Layout());
        Show(0);

        // Each dialog carries a callback that shows the next index, so the chain moves on only
        // when that is called. Past the last gesture it does nothing, which ends the chain.
        void Show(int gesture)
        {
            if (gesture < gestures.Length)
                dialog.SetupAnim(gestures[gesture], Utils.Text("VH_OK"), () => Show(gesture + 1), gestures[gesture]);
        }
    }
}
