/*
 * Sets the icon and caption of the medallion it sits on from the expedition's state, at each
 * update. The time shown in RUN and BACK moves on without any change of state, so listening to
 * refreshState would not be enough.
 */
namespace Vardholm.Client;

/// <summary>On its medallion: how the expedition stands, and for how long still.</summary>
public sealed class ExpeditionUIGButton : Component
{
    /// <summary>
    /// Needs an entry for each state, since the lookup throws on a missing one, whereas the
    /// captions fall back to empty.
    /// </summary>
    static readonly Dictionary<ExpeditionState, string> icons = new()
    {
        [ExpeditionState.NONE] = "expedition",
        [ExpeditionState.RUN] = "boots",
        [ExpeditionState.PAUSE] = "help",
        [ExpeditionState.DEAD] = "heal",
        [ExpeditionState.BACK] = "back",
        [ExpeditionState.WAITCLAIM] = "gift",
    };

    static ExpeditionManager expeditionManager => hub.expeditionUpdater.expeditionManager;

    protected override void OnUpdate()
    {
        var medallion = (Medallion)Node;
        var state = expeditionManager.expeditionState;
        medallion.Icon = icons[state];
        // A state fills either the key or the caption. Both are written each time, so that the one
        // left from the state before is cleared.
        medallion.CaptionKey = state switch
        {
            ExpeditionState.NONE => "VH_HUD_EXPEDITION",
            ExpeditionState.PAUSE or ExpeditionState.DEAD => "VH_EXPEDITION_ASKS",
            ExpeditionState.WAITCLAIM => "VH_CLAIM",
            _ => "",
        };
        medallion.Caption = state switch
        {
            ExpeditionState.RUN => Utils.FormatDate2Infos(expeditionManager.Travelled),
            ExpeditionState.BACK => Utils.TimeUtils(expeditionManager.claimDate),
            _ => "",
        };
    }
}
