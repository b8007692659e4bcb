/*
 * Opens the bug report and the rating panel in a sample game and brings them to a given state by
 * working their widgets. Rate opens the panel through its trigger, gives four stars and then
 * clicks the named buttons in order, so each longer list of taps leads one step further.
 */
namespace Vardholm.Client;

/// <summary>The letters that a player can write to the makers of the game.</summary>
static class SampleReports
{
    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["BugReportPopup"] = filling => new SampleGame(
            "",
            hub =>
            {
                hub.bugReport.Open();
                if (filling == Filling.Empty)
                    return;
                // Counted from 0, card 6 is missing_troops in categories, which fits the text
                // below.
                hub.bugReport.Node.Below().OfType<ChoiceCard>().ElementAt(6).Picked!();
                Write(hub, "ReportMail", "aldwin@highwatch.example");
                Write(hub, "ReportText", "Three hundred spears left Highwatch at noon and never came home. Their wives are asking.");
            }
        ),
        ["RatingPanel"] = _ => Rate(),
        ["RatingPanel-Survey"] = _ => Rate("WriteInstead"),
        ["RatingPanel-Text"] = _ => Rate("WriteInstead", "SurveyNext"),
        ["RatingPanel-Thanks"] = _ => Rate("WriteInstead", "SurveyNext", "SurveySend"),
    };

    static SampleGame Rate(params string[] taps) =>
        new(
            "",
            hub =>
            {
                Ways.Close(); // an offer may be open
                hub.Scene.Step(.1);
                hub.fsmController.SetTrigger(Triggers.OpenRatingPanel);
                hub.Scene.Step(.1);
                ((StarSlider)hub.Scene.Find("RatingStars")!).Stars = 4;
                ((StarSlider)hub.Scene.Find("RatingStars")!).Changed!(4);
                // Order matters: WriteInstead shows the reasons, SurveyNext the text field, and
                // SurveySend sends the letter and votes.
                foreach (var name in taps)
                    ((Button)hub.Scene.Find(name)!).Click();
            }
        )
        {
            // Vote reaches the thanks only when its order returns something other than null, so
            // the vote gets a prepared answer.
            Said = new() { ["/player/ratingprompt/voted"] = ("", "") },
        };

    static void Write(GameManager hub, string field, string text) => ((Field)hub.Scene.Find(field)!).Text = text;
}
