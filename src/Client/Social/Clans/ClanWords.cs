namespace Vardholm.Client;

/// <summary>What all lists of clans and players say in the same way.</summary>
static class ClanWords
{
    /// <summary>The leader comes on top of the members that a clan may have.</summary>
    public static int Room => GameSettings.maxSizeClanMember + 1;

    public static string Power(double power) => $"{NumberFormat.Format(power)} <sprite=valour>";

    public static string Members(int count) => $"{count}/{Room} <sprite=soldier>";

    /// <summary>The first two languages, in short; a clan without any speaks all.</summary>
    public static string Languages(IEnumerable<string> codes) =>
        string.Join(
            " · ",
            codes.Distinct().Take(2).DefaultIfEmpty(ClanLanguages.All).Select(code => code == ClanLanguages.All ? ClanLanguages.Name(code) : code)
        );

    /// <summary>Templars serve from the third league on, and only there are they worth a word.</summary>
    public static string Templars(int count) => count > 0 && hub.seasonController.myLeagueId > 1 ? $"{count} <sprite=templar>" : "";

    public static string Prestige(int prestige) => prestige > 0 ? $"{prestige} <sprite=prestige>" : "";

    /// <summary>Of the temple that strengthens a skill.</summary>
    public static string TempleIcon(int skill) =>
        skill switch
        {
            Skills.Striker => "temple-attack",
            Skills.Guardian => "temple-defence",
            Skills.Rusher => "temple-march",
            Skills.Recruiter => "temple-army",
            Skills.Prosperous => "temple-gold",
            _ => "temple",
        };

    /// <summary>Facts in one line; what is empty is left out.</summary>
    public static string Line(params string[] facts) => string.Join("   ", facts.Where(fact => fact != ""));

    /// <param name="grow">Its share of the row.</param>
    public static Label Fact(string text, TextStyle style, float align, float grow) =>
        new()
        {
            Text = text,
            Style = style,
            Align = align,
            Grow = grow,
        };

    public static Avatar Face(AvatarCustoScriptable[] parts, float size, int level = 0, int prestige = 0) =>
        new(parts, size) { Level = level, Prestige = prestige };

    /// <summary>Of somebody who is named by his id alone.</summary>
    public static Avatar Face(string playerId, float size) => Face(FaceOf(playerId), size, 0, GameManager.Data?.GetPlayer(playerId)?.prestige ?? 0);

    /// <summary>The face of a player whom the store may not know.</summary>
    public static AvatarCustoScriptable[] FaceOf(string playerId) =>
        GameManager.Data?.GetPlayer(playerId)?.GetAvatar() ?? AvatarEtendardCreator.neutralAvatar;

    /// <summary>The way to a place on the map.</summary>
    public static Medallion Show(Loc place, float size = 72) =>
        new("focus", size)
        {
            Name = "ShowOnMap",
            Face = Theme.Walnut,
            Anchor = Anchor.Right,
            Clicked = () => Ways.GoTo(place),
            Components = [new Hint { Key = "VH_CITIES_GOTO" }],
        };
}
