/*
 * Plays the beginning of the game in a real window, by scripts that the program itself carries
 * out. A test writes its script into the temporary folder, hands it to Run with a data folder
 * beside it, and passes if the program exits with code 0. Otherwise what the program wrote to its
 * error output becomes the message of the failed test.
 */
namespace Vardholm.Game;

[Collection("A newcomer")]
public sealed class NewcomerTests : ProgramRun
{
    /// <summary>What a new player does first, told nothing: two minutes are enough to win a city.</summary>
    [WindowFact]
    public void A_newcomer_grows_scouts_and_conquers()
    {
        // Bound to the seed 7 passed to Run below: with another seed the script would wait for a
        // victory at a city that need not be the nearest.
        const string target = "Crowwick"; // the nearest city in the world of this seed
        var script = Path.Combine(folder, "road.txt");
        // The time runs at speed 4 just while a report is awaited and goes back to 1 before the
        // next taps.
        File.WriteAllText(
            script,
            $"""
            {enter}
            within 120
            tap city own
            wait state CityRing
            tap LevelUp
            tap LevelUp
            key Escape
            wait state NeutralState

            tap city neutral
            wait state EnemyCityCard
            tap Scout
            wait state NeutralState
            speed 4
            wait text Reports "Reports 1"
            speed 1
            tap Reports
            tap Details
            tap ShowBattlePlace

            wait state EnemyCityCard
            tap Attack
            wait state ConfirmAttack       # there is only one city to leave from
            tap ConfirmAttack
            wait state NeutralState
            expect text Armies "Armies 1"
            speed 4
            wait text Reports "Reports 1"
            speed 1
            tap Reports
            tap Details
            wait text Title "Victory at {target}"
            tap ShowBattlePlace
            wait state NeutralState

            tap {target}                   # now it obeys
            wait state CityRing
            expect text RingCity {target}
            """
        );

        var (code, _, complained) = Run(true, "--data", Path.Combine(folder, "data"), "--seed", "7", "--script", script);

        Assert.True(code == 0, complained);
    }

    /// <summary>A click for each step, as quick as the lesson takes them.</summary>
    [WindowFact]
    public void The_first_lessons_lead_to_a_realm_of_three_cities()
    {
        var script = Path.Combine(folder, "lessons.txt");
        // Starts with a bare tap and not with the shared opening lines, which would wait for
        // NeutralState before the first lesson.
        File.WriteAllText(
            script,
            """
            tap ValidateNameButton
            speed 3
            within 90
            learn OnBoarding17             # the first victory
            within 180
            learn
            learn                          # the first chest: the next lesson comes by itself
            wait state OpenLootBox
            """
        );

        // No seed is given, so the script must not name a city, unlike the one above.
        var (code, _, complained) = Run(true, "--data", Path.Combine(folder, "data"), "--newcomer", "--script", script);

        Assert.True(code == 0, complained);
    }
}
