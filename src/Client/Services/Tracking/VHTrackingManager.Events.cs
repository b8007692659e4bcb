/*
 * Turns happenings of the game into named events with key and value pairs, and passes them to
 * analytics under one service name. The public methods end in Send, some through SendDDNATracking,
 * and Send drops the event unless IsAllowed holds. The shared pairs are properties, so league,
 * server and clan are read anew for each event.
 */
namespace Vardholm.Client;

/// <summary>Events with facts of their own.</summary>
partial class VHTrackingManager
{
    const string Details = "deltaDNA";

    static (string, object) League => ("ligue", hub.NetworkSettings.InfoServer?.id ?? "");
    static (string, object) Server => ("server", hub.gameInfo.ServLoc ?? "");
    static (string, object) Clan => ("idclan", me.clan_id);

    /// <summary>
    /// The arguments are built before IsAllowed is asked, so what they read, such as me or
    /// hub.gameInfo, must be there even when nothing is sent.
    /// </summary>
    void Send(string name, params IReadOnlyList<(string, object)> values)
    {
        // The ! counts on analytics being set whenever IsAllowed is true.
        if (IsAllowed)
            analytics!.Event(Details, name, values);
    }

    public void SendDDNATracking(string e) => Send(e, League, Server);

    /// <summary>
    /// Invariant lower case gives the same name in every language setting: STEP_I becomes step_i,
    /// also under Turkish rules.
    /// </summary>
    public void SendTrackOnboarding(string step) => SendDDNATracking(step.ToLowerInvariant());

    public void SendHarvestEvent(bool advisor) => Send("harvest", ("advisor", advisor), League, Server);

    public void SendTrackingLevelUp(int level) => Send("levelUp", ("levelUpName", $"{level}"), League, Server);

    public void SendQuestClan(int step) => Send("questClan", ("step", step), Clan, Server, League);

    public void SendDonsTracking() => Send("donsclan", ("idplayer", me._id), Clan, Server, League);

    public void SendDDNAAdClickTracking(string e, string action) => Send(e, League, Server, ("action", action));

    public void SendDDNAGPE(string gpeName, int claimStep) => Send(gpeName, League, Server, ("claimStep", claimStep));

    public void SendDDNAExpSelect(string choice1, string choice2, string playerChoice, int refreshPrice, int launchPrice) =>
        Send(
            "expedition_select",
            ("expedition1_scn", choice1),
            ("expedition2_scn", choice2),
            ("expedition_choice_scn", playerChoice),
            ("expedition_swap_scn", refreshPrice),
            ("expedition_price_scn", launchPrice),
            Server,
            League
        );

    public void SendDDNAExpRez(int seconds, int price) =>
        Send("expedition_revive", ("expedition_time_revive", seconds), ("expedition_price_revive", price), Server, League);

    public void SendDDNAExpReturn(int seconds, int life) =>
        Send("expedition_back", ("expedition_time_back", seconds), ("expedition_life_back", life), Server, League);

    public void SendDDNAExpAcc(int seconds, int price) =>
        Send("expedition_speed", ("expedition_time_speed", seconds), ("expedition_price_speed", price), Server, League);

    /// <summary>
    /// Vote calls this before it claims the reward, so level and points are those from before the
    /// claim.
    /// </summary>
    public void SendDDNATrackingRating(int stars) =>
        Send("rating", League, ("stars", stars), ("vp", me.valorPoint), ("userLevel", me.level), Conquests, Server);

    /// <summary>
    /// A new account yields applicationStart, install and session in this order; a known one skips
    /// install.
    /// </summary>
    public void SendDDNAApplicationStart()
    {
        Send("applicationStart", Os, League, Server);
        if (hub.gameInfo.isNewlyCreated)
            Send("install");
        Send("session");
    }

    static (string, object) Conquests => ("achCityConquest", hub.achievementManager.GetCurrentAchievementValueFromTag("CON"));
    static (string, object) Os => ("os", hub.Scene.Device.System);
}
