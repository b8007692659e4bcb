/*
 * Listens for the opening events of the main screens and passes a fixed key for each to the
 * tracking manager, which is also told to send its event report on quitting.
 */
namespace Vardholm.Client;

/// <summary>Tells which of the main screens are opened.</summary>
public sealed class PanelTracking : Component
{
    /// <summary>
    /// nameof ties an entry to the enum's spelling, so renaming the member there renames the event
    /// here.
    /// </summary>
    static readonly (string Event, string Key)[] screens =
    [
        (Events.OpeningAvatar, "OPEN_AVATAR"),
        (Events.OpeningSkillTree, "OPEN_SKILLTREE"),
        (nameof(FSMEvents.EventsName.OpenLeaderBoardPanel), "OPEN_LEADERBOARD"),
        (nameof(FSMEvents.EventsName.OpenReportsPanel), "OPEN_BATTLEREPORT"),
        (Events.OpenCurrentAttack, "OPEN_ATTACK"),
        (Events.OpenCurrentDefense, "OPEN_DEFEND"),
        (nameof(FSMEvents.EventsName.OpenParameterPanel), "OPEN_SETTING"),
    ];

    protected override void OnQuit() => hub.vhTracking.SendEventReport();

    protected override void OnSetUp()
    {
        foreach (var (name, key) in screens)
            UIEventManager.StartListening(name, _ => hub.vhTracking.Track(Tracker.All, key), Life);
    }
}
