/*
 * Copies events into the log's notes: Follow notes the value an event carries, and NoteSession
 * reads account, league and region once loading is complete.
 */
namespace Vardholm.Client;

/// <summary>Notes that a crash report carries: who played, and where in the game.</summary>
public sealed class CustomMetaDataManager : Component
{
    protected override void OnSetUp()
    {
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.LoadComplete), NoteSession, Life);
        Follow(Events.CustomMetaDataFSM, "FSM_State");
        Follow(Events.StartTutorialEvent, "In_Tutorial");
        // Not done with Follow, as the end is noted as a dash whatever value the event carries.
        UIEventManager.StartListening(Events.EndTutorialEvent, _ => Log.Note("In_Tutorial", "-"), Life);
        Follow(Events.MapLODChange, "MapLOD");
        Follow(Events.CitySkinStatus, "City Skin Status");
    }

    void Follow(string happening, string key) => UIEventManager.StartListening(happening, value => Log.Note(key, value), Life);

    static void NoteSession(string _)
    {
        // The id may be null, which is noted as an empty text.
        Log.Note("PF_ID", hub.gameInfo.PlayfabId ?? "");
        Log.Note("League", hub.NetworkSettings.InfoServer?.id ?? "");
        Log.Note("Region", hub.gameInfo.ServLoc ?? "");
    }

    public void SetEnvironment(string text) => Log.Note("Environment", text);

    public void SetLastFocused(string text) => Log.Note("Game_Is_Focussed_Since_Frame", text);
}
