/*
 * Holds a table of trials that mostly call a helper of the game with fixed input and give back the
 * results as lines. Some are iterators, which do their work only while the lines are read.
 * AskCountry differs: it gives no lines and writes to the log later.
 */
using System.Text.Json.Nodes;

namespace Vardholm.Client;

/// <summary>What a piece of the game works out, in lines for the console.</summary>
static class ToldTrials
{
    /// <summary>
    /// The rank is a text in one season and a number in the other, so the reader has to take both.
    /// </summary>
    const string seasons =
        """{"season":{"1":{"rank":"1","badge":5,"l":70,"lB":1000,"percent":0.01},"2":{"rank":2,"badge":5,"l":20,"lB":2000,"percent":0.21}}}""";

    /// <summary>Where an army on a long way turns.</summary>
    static readonly Loc[] turns = [new(0, 0), new(9, 0), new(9, 8), new(2, 15), new(-8, 15), new(-8, 3), new(-2, -3), new(12, -3)];

    public static readonly IReadOnlyList<Trial> All =
    [
        new("Paths cut to their turns", ReducePath),
        new("Losses of a fight", () => [Loss(100, 40), Loss(100, 100), Loss(40, 100)]),
        new("Season history", ReadSeasons),
        new("Numbers in words", Numbers),
        new("Hexagons in the world", () => Hex.Area(default, 1).Select(tile => $"{tile} : {Hex.World(tile)}")),
        new("Random avatars", Avatars),
        new("Counter of a badge", Badge),
        new("Country of the account", AskCountry),
        new("Size of the window", () => [$"{hub.Scene.Renderer.Size}"]),
    ];

    /// <summary>
    /// Goes from turns to tiles, to turns, and to tiles again. It says "the same" only if both
    /// lists of tiles agree in length and order.
    /// </summary>
    static IEnumerable<string> ReducePath()
    {
        var path = Utils.ReBuildPath(turns);
        var reduced = Utils.ReducePath(path);
        var rebuilt = Utils.ReBuildPath(reduced);
        return
        [
            $"{path.Length} tiles",
            $"reduced to {reduced.Length}: {string.Concat(reduced.Select(at => $"[{at.X},{at.Y}],"))}",
            $"rebuilt to {rebuilt.Length}, {(rebuilt.SequenceEqual(path) ? "the same" : "others")}",
        ];
    }

    /// <summary>
    /// For 100 against 40 the formula takes the root of 40, about 6.3, and adds 40 * 40 / 100 = 16;
    /// that rounds to 22, so the pair is (22, 16).
    /// </summary>
    static string Loss(int attack, int defence) => $"{attack} against {defence} : {Formula(attack, defence)}";

    /// <summary>A rule that was tried for the soldiers lost, and its second term.</summary>
    public static (int unitePerdu, float a) Formula(int assaillant, int defence) =>
        defence < assaillant
            ? ((int)MathF.Round(MathF.Sqrt(defence) + (float)defence * defence / assaillant), (float)defence / assaillant * defence)
            : ((int)MathF.Round(MathF.Sqrt(assaillant) + defence), assaillant == 0 ? 0 : assaillant / defence * assaillant);

    static IEnumerable<string> ReadSeasons()
    {
        // Only the object inside "season" is read, with the season numbers as its keys.
        var history = Json.Read<PlayerSeasonData>(JsonNode.Parse(seasons)!["season"]!.ToJsonString());
        return [$"seasonData deserialized {history.seasons.Count}", $"{history}"];
    }

    static IEnumerable<string> Numbers()
    {
        for (long ten = 1; ; ten *= 10)
        {
            yield return Say(5 * ten);
            // Tested between the two lines of a round: at ten = 10^18 the 5 * 10^18 still fits a
            // long, but 10 * 10^18 would overflow.
            if (ten > long.MaxValue / 50)
                yield break;
            yield return Say(10 * ten);
        }

        static string Say(long number) => $"{NumberFormat.Format(number)} {NumberFormat.ScalerToString(number)}";
    }

    static IEnumerable<string> Avatars()
    {
        // Adding i gives each avatar of the run a different text to be made from.
        for (int i = 0; i < 100; i++)
            yield return string.Join(
                " ",
                AvatarEtendardCreator.GetRandomAvatarCustoScriptable($"{hub.Scene.Clock.Now + i}").Select(part => part._id)
            );
    }

    /// <summary>
    /// As async void it fits the Action of a Trial: the trial ends at the first wait, and the
    /// country is logged once the profile call is done.
    /// </summary>
    static async void AskCountry()
    {
        DebugTool_Console.instance?.Open();
        await hub.playfabService.GetPlayerProfile();
        Log.Info($"The account {hub.gameInfo.PlayfabId} comes from \"{hub.vhTracking.country}\"");
    }

    /// <summary>
    /// The second step takes back what the first added, but only if the lines are read to the end.
    /// </summary>
    static IEnumerable<string> Badge()
    {
        const string name = "TestNotif";
        var badges = hub.notifUI;
        badges.AddNotification(name, 1);
        yield return $"one more: {badges.GetNotification(name)}";
        badges.AddNotification(name, -1);
        yield return $"one less: {badges.GetNotification(name)}";
    }
}
