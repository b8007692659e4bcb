namespace Vardholm.Client;

/// <summary>What the short and the full form of a report say alike.</summary>
static class ReportText
{
    public static string Ago(DateTime end) =>
        Utils.dateNow - end is { TotalMinutes: >= 1 } passed
            ? Utils.texts.Format("VH_REPORT_AGO", Utils.FormatDate1Infos(passed))
            : Utils.Text("VH_RECENTLY");

    public static string Army(double soldiers) => NumberFormat.Format(soldiers) + " <sprite=army>";

    /// <summary>Nothing is not worth a word.</summary>
    public static string Amount(double value) => value > 0 ? NumberFormat.Format(value) : "";

    /// <summary>What a bonus gave, behind its percentage.</summary>
    public static string Part(double percent, double value) =>
        percent <= 0 ? Amount(value)
        : value < 1 ? NumberFormat.Percent($"+{percent}")
        : $"{NumberFormat.Percent($"+{percent}")}   {NumberFormat.Format(value)}";

    /// <summary>How much of something there was fell to the player.</summary>
    public static string Share(int percent, double value) => value < 1 ? "–" : $"{NumberFormat.Percent($"{percent}")}   {NumberFormat.Format(value)}";

    /// <summary>What the factor on the experience says of the opponent.</summary>
    public static string Opponent(float factor) =>
        Utils.Text(
            factor > 1 ? "VH_GAME_CONFATT_STRONG"
            : factor < 1 ? "VH_GAME_CONFATT_WEAK"
            : "VH_GAME_CONFATT_BALANCED"
        );

    public static string Clan(ReportPlayerData side) => side.clanName == "" ? Utils.Text("VH_LONECAT") : Markup.Plain(side.clanName);

    /// <summary>As the player looks now; as he looked then when he is no longer known.</summary>
    public static Person Avatar(ReportPlayerData side) => hub.gameData.GetPlayer(side._id)?.GetAvatar() ?? side.avatar;

    public static Standard Banner(ReportPlayerData side) => hub.gameData.GetPlayer(side._id)?.GetStandard() ?? Standard.Of(side.etendard);

    public static string TempleIcon(int tileType) => SkillDatabase.IconOf(new() { cityType = tileType });

    /// <summary>Leaves the reports for the place of the battle. A foreign city opens its card: there the next attack begins.</summary>
    public static void ShowOnMap(Loc place) => Ways.GoTo(place, () => OpenCard(place));

    static void OpenCard(Loc place)
    {
        if (hub.gameData.GetCity(place) is not { } city || Utils.isMe(city.player_id))
            return;
        hub.actionController.clickedCity = city;
        hub.fsmController.SetTrigger(Triggers.ClickOnEnemyCity);
    }
}
