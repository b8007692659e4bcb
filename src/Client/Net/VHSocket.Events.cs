/*
 * Turns what the realtime line pushes into calls on the game's controllers. KeepOpen hands Hear to
 * each connection; Hear passes the event to Handle, which picks the receiver by name and does
 * nothing for a name it does not list. Chat goes through the shared outbox and then to the panels'
 * callbacks. Clan events bring an id as plain text, which is compared with the player's own clan
 * and with the lists in clanController.
 */
using System.Text.Json;

namespace Vardholm.Client;

/// <summary>What the server pushes, and who takes it.</summary>
partial class VHSocket
{
    /// <summary>An event whose payload cannot be read is dropped; the next poll brings what it told.</summary>
    public void Hear(string name, string? payload)
    {
        if (name != "attack:emitter" || TrafficLog.Verbose)
            LogSocket(name, payload);
        try
        {
            // A missing payload becomes an empty text, so the cases that use it as a plain id
            // never see null. Only a JsonException is caught below; any other exception reaches
            // the caller.
            Handle(name, payload ?? "");
        }
        catch (JsonException e)
        {
            Log.Error($"{name}: {e.Message}");
        }
    }

    void Handle(string name, string payload)
    {
        var clans = hub.clanController;
        switch (name)
        {
            case "kicked":
                // The other session stays; coming back would only throw it out in turn.
                Close();
                // Close has set line to null, so KeepOpen finds that line is no longer its own and
                // returns instead of connecting again.
                TellOfOtherDevice();
                break;
            case "attack:defender" or "attack:emitter":
                // RefreshMovementEvent is given the text of an array, so a single movement {"a":1}
                // goes on as [{"a":1}], with its fields kept as they came.
                hub.synchronizer.RefreshMovementEvent(Json.Write(new[] { Json.Read<JsonElement>(payload) }));
                break;
            case "report:emit":
                hub.pendingReports.OnGetReport(Json.Read<PvpBattleReportSocket>(payload));
                break;
            case "report:pve:emit":
                hub.pendingReports.OnGetReport(Json.Read<PveBattleReportSocket>(payload));
                break;
            case "global:chat:message:emit":
                Take(ChatType.Global, Json.Read<MessageModel>(payload));
                break;
            case "clan:chat:message:emit":
                Take(ChatType.Clan, Json.Read<MessageModel>(payload));
                break;
            case "clan:chat:feed:emit":
                Take(ChatType.Clan, Json.Read<MessageModel[]>(payload));
                break;
            // Must stand before the plain cases below, which take the same names. The condition
            // holds for all four names; without loaded data, or with a null clan_id, it fails and
            // the event is treated as news about another clan.
            case "clan:invitations:add"
            or "clan:invitations:remove"
            or "clan:requests:add"
            or "clan:requests:remove" when payload == GameManager.Data?.player?.clan_id:
                GameManager.Data.RefreshMyClan(); // the leader learns who comes and who does not
                break;
            case "clan:invitations:add":
                Add(clans.invitDatas, payload);
                break;
            case "clan:invitations:remove":
                Remove(clans.invitDatas, payload);
                break;
            case "clan:requests:add":
                Add(clans.requestDatas, payload);
                break;
            case "clan:requests:remove":
                Remove(clans.requestDatas, payload);
                break;
            case "message:add":
                hub.messagerineInterneService.GetInternalMessage();
                break;
            case "data:update:player":
                Take(Json.Read<PlayerSocketRefresh>(payload));
                break;
            case "subscription:renewed":
                hub.shopController.RenewAboSocket(payload);
                break;
        }
    }

    /// <summary>Whoever keeps the world quits for everybody.</summary>
    static void TellOfOtherDevice()
    {
        var found = Utils.Text("VH_SOCKET_KICKED");
        if (hub.notices.KeepsWorld)
            hub.popup.Set(Utils.Text("VH_SOCKET_KEEPS_WORLD"), VHPopupAction.Quit, VHPopUpType.WARNING, title: found);
        else
            hub.popup.Set(found, VHPopupAction.Quit);
    }

    /// <summary>
    /// The outbox hears each message before the panels do, also when no panel has set a callback. A
    /// feed reaches the callback in one call, a single message as an array of one.
    /// </summary>
    void Take(ChatType type, params MessageModel[] messages)
    {
        foreach (var message in messages)
            outbox.Hear(message, type);
        (type == ChatType.Clan ? OnReceiveClanMessage : OnReceiveGlobalMessage)?.Invoke(messages);
    }

    /// <summary>Only the clan's id comes; the rest is fetched.</summary>
    static void Add(List<ClanInvitData> known, string clanId)
    {
        // An id that is already listed causes neither a fetch nor a redraw.
        if (known.Exists(entry => entry.clanId == clanId))
            return;
        hub.clanController.RefreshInvitations();
        RefreshClanPanels();
    }

    static void Remove(List<ClanInvitData> known, string clanId)
    {
        // FindIndex gives -1 for an unknown id; then nothing is removed, but the panels are still
        // refreshed.
        if (known.FindIndex(entry => entry.clanId == clanId) is >= 0 and var at)
            known.RemoveAt(at);
        RefreshClanPanels();
    }

    static void RefreshClanPanels()
    {
        UIEventManager.TriggerEvent(Events.RefreshClanListPanel);
        UIEventManager.TriggerEvent(Events.RefreshClanSheet);
        hub.clanController.RefreshLetters();
    }

    /// <summary>0 means unchanged.</summary>
    static void Take(PlayerSocketRefresh change)
    {
        // Each field is judged by itself: army 0 with lB 40 leaves totalArmy alone and hands 40 to
        // SetValorPoint, if player data is loaded.
        if (change.army != 0)
            GameController.totalArmy = change.army;
        if (change.lB != 0)
            GameManager.Data?.player.SetValorPoint(change.lB);
    }
}
