/*
 * Brings players into clans by request or invitation, and handles the daily gift and places shared
 * in the feed. Lead, WithClan and Candidates settle which clan is meant and whether the caller may
 * act on it, and Allow turns a condition and an action into an answer. The changes themselves are
 * made by game.Clans, whose Enter also drops the player's open requests and invitations
 * everywhere. Taking back something that is no longer there still answers Done.
 */
namespace Vardholm.LocalServer;

/// <summary>Requests, invitations, gifts and places shared among members.</summary>
sealed class JoinCalls(Game game) : ICalls
{
    public void Declare(Routes routes)
    {
        routes.Post("/clan/join", Join);
        routes.Post("/clan/removeClanDemande", call => WithClan(call, clan => game.Clans.DropRequest(call.Me, clan)));
        // Room and the wait after leaving are not tested here but on entering, so an invitation
        // alone does not guarantee a place.
        routes.Post("/clan/addClanInvit", call => Lead(call, (clan, player) => Allow(player.ClanId == null, () => game.Clans.Invite(player, clan))));
        routes.Post("/clan/removeClanInvit", EndInvitation);
        routes.Post("/clan/validateJoinRequest", call => Lead(call, Accept));
        routes.Post("/clan/rejectJoinRequest", call => Lead(call, (clan, player) => Allow(true, () => game.Clans.DropRequest(player, clan))));
        routes.Get("/clan/{id}/pendingPlayers", call => Candidates(call, clan => clan.Requests));
        routes.Get("/clan/{id}/getInvitationsPlayers", call => Candidates(call, clan => clan.Invitations));
        routes.Post("/clan/giftMembers", SendGift);
        routes.Post("/clan/addBookmark", SharePlace);
    }

    /// <summary>
    /// CanEnter comes first, so a full clan cannot even be asked. Accepting an invitation is this
    /// same call: it opens a closed clan to the invited player, where others only leave a request.
    /// </summary>
    Answer Join(Call call)
    {
        if (!game.World.Clans.TryGetValue(call.Read<ClanBody>().C, out var clan) || !game.Clans.CanEnter(call.Me, clan))
            return Answer.Refused;
        if (clan.IsOpen || clan.Invitations.Contains(call.Me.Id))
            game.Clans.Enter(call.Me, clan);
        else
            game.Clans.Ask(call.Me, clan);
        return Answer.Done;
    }

    /// <summary>
    /// CanEnter is asked again because the clan may have filled up since the request was made. The
    /// test for the request keeps a leader from taking in somebody who never asked.
    /// </summary>
    Answer Accept(Clan clan, Player player) =>
        Allow(clan.Requests.Contains(player.Id) && game.Clans.CanEnter(player, clan), () => game.Clans.Enter(player, clan));

    /// <summary>Declined by the invited player, or withdrawn by the leader.</summary>
    Answer EndInvitation(Call call)
    {
        var (clanId, playerId) = call.Read<ClanBody>();
        if (!game.World.Clans.TryGetValue(clanId, out var clan))
            return Answer.Done;
        // Only the leader's call heeds the player named in the body; from others it ends their own
        // invitation. A missing or unknown id gives null, and nothing is dropped.
        var player = clan.Leader == call.Me.Id ? game.World.Players.GetValueOrDefault(playerId ?? "") : call.Me;
        if (player != null)
            game.Clans.DropInvitation(player, clan);
        return Answer.Done;
    }

    Answer WithClan(Call call, Action<Clan> act)
    {
        if (game.World.Clans.TryGetValue(call.Read<ClanBody>().C, out var clan))
            act(clan);
        return Answer.Done;
    }

    /// <summary>What only the leader of the own clan may do to a player.</summary>
    Answer Lead(Call call, Func<Clan, Player, Answer> act) =>
        game.Clans.LedBy(call.Me) is { } clan && game.World.Players.TryGetValue(call.Read<PlayerBody>().P, out var player)
            ? act(clan, player)
            : Answer.Refused;

    /// <summary>
    /// The action is passed unexecuted so that it runs only after the condition has held.
    /// </summary>
    static Answer Allow(bool allowed, Action act)
    {
        if (!allowed)
            return Answer.Refused;
        act();
        return Answer.Done;
    }

    /// <summary>Members only; others see an empty list.</summary>
    Answer Candidates(Call call, Func<Clan, IEnumerable<string>> which) =>
        Answer.Ok(call.Me.ClanId == call.Id ? which(game.World.Clans[call.Id]).Select(game.ClanRecords.Candidate) : []);

    /// <summary>One gift a day to every other member; it costs the giver nothing.</summary>
    Answer SendGift(Call call)
    {
        // The flag is set by game.Clans.SendGift, so a second call finds it and is refused.
        if (game.World.ClanOf(call.Me) is not { } clan || call.Me.Dailies.ClanGiftSent)
            return Answer.Refused;
        game.Clans.SendGift(call.Me, clan);
        return Answer.Done;
    }

    Answer SharePlace(Call call)
    {
        var place = call.Read<PlaceBody>();
        // MaySpeak stays last because a yes already books a second of pause. That pause is shared
        // with chat lines, and no allowance is given here: after a single line at 12:00:00,
        // sharing a place half a second later is refused, and several lines in a row lengthen the
        // wait.
        if (game.World.ClanOf(call.Me) is not { } clan || place.Cn.Length > 40 || !game.Chat.MaySpeak(call.Me))
            return Answer.Refused;
        game.Chat.Post(
            clan,
            new()
            {
                Type = ChatEntry.SharedPlace,
                PlayerId = call.Me.Id,
                PlayerName = call.Me.Name,
                Text = place.Cn,
                CityType = place.T,
                CityLevel = place.L,
                Place = place.Loc,
            }
        );
        return Answer.Done;
    }

    /// <summary>
    /// P is needed only when a leader withdraws an invitation; the other calls name just the clan.
    /// </summary>
    record ClanBody(string C, string? P = null);

    record PlayerBody(string P);

    record PlaceBody(int T, int L, Loc Loc, string Cn);
}
