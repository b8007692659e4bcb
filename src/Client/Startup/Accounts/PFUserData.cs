namespace Vardholm.Client;

/// <summary>What the account keeps of its player's choices, as read at the start.</summary>
public sealed class PFUserData
{
    public const string SERV_LOC = "SERV_LOC",
        TEST_ACCEESS = "TEST_ACCEESS",
        TUTORIAL_STEP_KEY = "TUTO_STEP",
        TUTORIAL_SAVE = "tutorial_pref",
        PUSH_NOTIF_KEY = "push_attacknotification",
        BOOKMARK = "bookmark",
        LANGUAGE = "USER_LANG",
        FORCE_CLEAN_CACHE = "FORCE_CLEAN_CACHE",
        VERBOSE = "VERBOSE",
        SHOWCITYSPOT = "SHOWCITYSPOT",
        MUTEDPLAYER = "MutedPlayer",
        CUSTOMPACK = "customPack",
        ARRANGED_RACKS = "arrangedRacks";
    public const int TUTORIAL_STEP_COMPLETED_VALUE = -1;

    public string servLoc = "";
    public string languages = "EN";
    public bool testerMode;

    /// <summary>The player wants to be told of attacks.</summary>
    public bool haveNotif;

    /// <summary>The player has said yes or no to that.</summary>
    public bool hasChosenNotif;
    public bool haveFinishedTutorial;
    public string tutorialSave = "";
    public string tutorialStep = "0";
    public string bookmarks = "";
    public bool forceCleanCache;
    public bool verbose;
    public bool isShowingAllCitiesSpot;
    public string mutedPlayer = "[]";

    /// <summary>The choices of a custom pack whose purchase is under way.</summary>
    public string pendingCustomPack = "";

    /// <summary>See <see cref="InventoryData.SetPreferedItems"/>.</summary>
    public string arrangedRacks = "";

    /// <summary>From the account's keys. A checkpoint that is no number counts as none: one bad value must not bar every later start.</summary>
    public static PFUserData From(Dictionary<string, string?> data)
    {
        string Text(string key, string or) => data.GetValueOrDefault(key) ?? or;
        bool known = int.TryParse(Text(TUTORIAL_STEP_KEY, "0"), out int step);
        return new()
        {
            servLoc = Text(SERV_LOC, ""),
            languages = Text(LANGUAGE, "EN"),
            testerMode = data.ContainsKey(TEST_ACCEESS),
            haveNotif = Text(PUSH_NOTIF_KEY, "") == "True",
            hasChosenNotif = data.ContainsKey(PUSH_NOTIF_KEY),
            haveFinishedTutorial = known && step == TUTORIAL_STEP_COMPLETED_VALUE,
            tutorialSave = Text(TUTORIAL_SAVE, ""),
            tutorialStep = known ? Text(TUTORIAL_STEP_KEY, "0") : "0",
            bookmarks = Text(BOOKMARK, ""),
            forceCleanCache = data.ContainsKey(FORCE_CLEAN_CACHE),
            verbose = data.ContainsKey(VERBOSE),
            isShowingAllCitiesSpot = data.ContainsKey(SHOWCITYSPOT),
            mutedPlayer = Text(MUTEDPLAYER, "[]"),
            pendingCustomPack = Text(CUSTOMPACK, ""),
            arrangedRacks = Text(ARRANGED_RACKS, ""),
        };
    }

    public override string ToString() =>
        $"PFUserData:\nservLoc: {servLoc}\nlanguages: {languages}\ntesterMode: {testerMode}\nhaveFinishedTutorial: {haveFinishedTutorial}"
        + $"\ntutorialSave: {tutorialSave}\nbookmarks: {bookmarks}\nmutedPlayers{mutedPlayer}\ncustomPack: {pendingCustomPack}"
        + $"\nforceCleanCache: {forceCleanCache}";
}
