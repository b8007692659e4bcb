/*
 * Lays out the report form: topic cards on the left, address, text and send button on the right.
 * The cards are built from categories, and the position of the picked card is the index by which
 * OnSendReport and Describe look up its topic there. Layout also connects the cards to Pick and
 * the button to OnSendReport, while OnUpdate keeps the button locked until both fields hold text.
 */
namespace Vardholm.Client;

partial class BugReportPopup
{
    const int LongestText = 4000,
        LongestMail = 120;

    /// <summary>
    /// Same order as categories, so card 0 means advisors; sorting or filtering the cards alone
    /// would send reports under the wrong topic.
    /// </summary>
    readonly ChoiceCard[] topics = [.. categories.Select(topic => new ChoiceCard(topic.Key, topic.Icon))];
    readonly Label question = new() { Key = "VH_CATEGORY", Style = Theme.Strong };
    readonly Field clientMail = new()
    {
        Name = "ReportMail",
        HintKey = "VH_BUG_MAIL_HINT",
        Limit = LongestMail,
    };
    readonly Field clientComment = new()
    {
        Name = "ReportText",
        HintKey = "VH_BUG_TEXT_HINT",
        Lines = 8,
        Grow = 1,
        Limit = LongestText,
    };
    readonly GoldButton SendButton = new()
    {
        Name = "SendReport",
        Key = "VH_BUG_SEND",
        Icon = "mail",
        Size = ButtonSize.Large,
    };
    readonly Window window = new()
    {
        Name = "BugReportPopup",
        TitleKey = "VH_BUG_TITLE",
        Width = 1540,
        Height = 930,
    };

    public Widget Layout()
    {
        // Pick unmarks the other cards, so one topic at most is chosen.
        foreach (var topic in topics)
            topic.Picked = () => Pick(topic);
        SendButton.Clicked = OnSendReport;
        // Close only hides the node; the fields keep their text for the next Open.
        window.Close = Close;
        window.Page = new Row
        {
            Gap = 36,
            Children =
            [
                new Column
                {
                    Width = 500,
                    Gap = 8,
                    Children = [question, .. topics],
                },
                new Column
                {
                    Grow = 1,
                    Gap = 12,
                    Children =
                    [
                        new Label { Key = "VH_BUG_MAIL", Style = Theme.Strong },
                        clientMail,
                        new Label { Key = "VH_BUG_TEXT", Style = Theme.Strong },
                        clientComment,
                        new Label
                        {
                            Key = "VH_BUG_NOTE",
                            Style = Theme.Small,
                            Lines = 2,
                        },
                        SendButton,
                    ],
                },
            ],
        };
        return Shade.Over(window, this);
    }
}
