/*
 * Answers the calls by which a player founds, edits, hands over, leaves or deletes a clan. Most of
 * them go through Change or OnMember, which look up the clan that the caller leads and run a small
 * action on it only once the check has passed. Changes of membership and leadership are handed on
 * to game.Clans, which also writes them to the clan's feed. Create and Rename have their own
 * methods because they can cost sapphires, and they ask for payment as the last condition.
 */
namespace Vardholm.LocalServer;

/// <summary>Founding, leading and leaving a clan.</summary>
sealed class ClanCalls(Game game) : ICalls
{
    /// <summary>
    /// LongestName binds only at founding. Rename measures against Names.MaxLength instead.
    /// </summary>
    const int LongestName = 15,
        LongestDescription = 300,
        MostLanguages = 5;

    public void Declare(Routes routes)
    {
        routes.Read("/clan/myClan", call => Answer.Ok(game.World.ClanOf(call.Me) is { } clan ? game.ClanRecords.Own(clan) : null));
        routes.Post("/clan/create", Create);
        routes.Post("/clan/rename", Rename);
        // The pattern fails on null as well as on more than 300 characters, so a missing text is
        // refused, while an empty one passes and clears the description.
        routes.Post("/clan/updateDesc", call => Change(call, call.Read<TextBody>().D is { Length: <= LongestDescription }, Describe));
        routes.Post("/clan/setLanguages", call => Change(call, AreCodes(call.Read<LanguagesBody>().Lg), SetLanguages));
        routes.Post("/clan/updateEtendard", call => Change(call, PlayerCalls.AreParts(call.Read<BannerBody>().E), SetBanner));
        // A toggle, not a set: the same call sent twice leaves the clan as it was.
        routes.Post("/clan/switchOpen", call => Change(call, true, (clan, _) => clan.IsOpen = !clan.IsOpen));
        // Every delivered answer to these two counts as done, so refusals must not be delivered.
        routes.Post("/clan/changeAdmin", call => OnMember(call, game.Clans.HandOver));
        routes.Post("/clan/kick", call => OnMember(call, (clan, member) => game.Clans.Leave(member, clan, ChatEntry.Kicked)));
        routes.Post("/clan/leave", Leave);
        // Somebody may have joined while the leader was asked whether he is sure.
        routes.Post("/clan/delete", call => Change(call, LedClan(call)?.Members.Count == 1, (clan, _) => game.Clans.Disband(clan)));
    }

    /// <summary>The clan is that of the token, whatever the body names.</summary>
    Clan? LedClan(Call call) => game.Clans.LedBy(call.Me);

    /// <summary>
    /// The conditions run from left to right and stop at the first that holds, so payment has to
    /// stay last: put earlier, it would take sapphires for a name that is then refused.
    /// </summary>
    Answer Create(Call call)
    {
        var (name, languages) = call.Read<CreateBody>();
        name = name.Trim();
        if (
            call.Me.ClanId != null
            || !call.Me.Opens(game.Settings.LevelForCreateClan)
            || !IsFreeName(name, LongestName)
            || !AreCodes(languages ?? [])
            || !game.Purse.PaySapphires(call.Me, game.Settings.SaphirForCreateClan)
        )
            return Answer.Refused;
        // Found also enters the leader as first member, so the record returned below already
        // counts him.
        var clan = game.Clans.Found(call.Me, name);
        clan.Languages = [.. languages ?? []];
        return Answer.Ok(game.ClanRecords.Own(clan));
    }

    Answer Rename(Call call)
    {
        var name = call.Read<CreateBody>().N.Trim();
        if (LedClan(call) is not { } clan || !Names.IsValid(name))
            return Answer.Refused;
        // Passing the own clan makes the comparison with its current name exact: "Wolves" may
        // become "wolves", but sending "Wolves" again counts as taken. Against other clans case is
        // ignored.
        if (!IsFreeName(name, Names.MaxLength, clan))
            return new(Codes.NameTaken);
        // A rename in stock is used up before sapphires are touched. Both come after the checks of
        // the name, so a rejected name costs neither.
        if (call.Me.Stock.ClanRenames > 0)
            call.Me.Stock.ClanRenames--;
        else if (!game.Purse.PaySapphires(call.Me, game.Settings.ClanRenamePrice))
            return new(Codes.TooFewSapphires);
        clan.Name = name;
        return Answer.Done;
    }

    /// <param name="bearer">May write its own name in another way.</param>
    bool IsFreeName(string name, int longest, Clan? bearer = null) =>
        Names.IsValid(name, longest)
        && !game.World.Clans.Values.Any(clan =>
            clan.Name.Equals(name, clan == bearer ? StringComparison.Ordinal : StringComparison.OrdinalIgnoreCase)
        );

    /// <summary>
    /// The caller works out isValid from the body beforehand, and the action reads the same body
    /// again from the call. An action given here may therefore rely on the check and on the clan
    /// being led by the caller.
    /// </summary>
    Answer Change(Call call, bool isValid, Action<Clan, Call> change)
    {
        if (!isValid || LedClan(call) is not { } clan)
            return Answer.Refused;
        change(clan, call);
        return Answer.Done;
    }

    static void Describe(Clan clan, Call call) => clan.Description = call.Read<TextBody>().D;

    static void SetLanguages(Clan clan, Call call) => clan.Languages = [.. call.Read<LanguagesBody>().Lg];

    static void SetBanner(Clan clan, Call call) => clan.Banner = [.. call.Read<BannerBody>().E];

    /// <summary>
    /// Only number and length are tested: "en" and "deu" pass, "e" and "engl" fail. An empty list
    /// passes, which Create needs when no languages are sent.
    /// </summary>
    static bool AreCodes(string[] languages) => languages.Length <= MostLanguages && languages.All(code => code.Length is >= 2 and <= 3);

    /// <summary>
    /// The var pattern matches whatever is read and serves only to name the id for the two tests
    /// after it. The leader himself is excluded, since kicking him would leave the clan with a
    /// leader who is no member.
    /// </summary>
    Answer OnMember(Call call, Action<Clan, Player> act)
    {
        if (LedClan(call) is not { } clan || call.Read<MemberBody>().P is var id && (id == call.Me.Id || !clan.Members.Contains(id)))
            return Answer.Bad;
        act(clan, game.World.Players[id]);
        return Answer.Done;
    }

    /// <summary>A leader leaves only by deleting the clan or handing it over.</summary>
    Answer Leave(Call call)
    {
        if (game.World.ClanOf(call.Me) is not { } clan || clan.Leader == call.Me.Id)
            return Answer.Refused;
        game.Clans.Leave(call.Me, clan, ChatEntry.Left);
        return Answer.Done;
    }

    /// <summary>
    /// Read by Create and by Rename, and Lg is optional because a rename only needs the name.
    /// </summary>
    record CreateBody(string N, string[]? Lg = null);

    record TextBody(string D);

    record LanguagesBody(string[] Lg);

    record BannerBody(string[] E);

    record MemberBody(string P);
}
