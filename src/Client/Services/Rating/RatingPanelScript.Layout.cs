/*
 * Builds the rating window and switches between its four steps: stars, reasons, free text and
 * thanks. Layout creates the four columns, stacks them in one place beside the portrait and
 * attaches this component to the window; SetPanel then shows one column and changes title and mood
 * with it. OnSetUp connects the buttons and OnEnable picks the first step, so Layout has to run
 * before SetPanel touches the columns.
 */
namespace Vardholm.Client;

partial class RatingPanelScript
{
    /// <summary>
    /// Each name serves twice: upper-cased in a text key, so lag becomes VH_RATE_SURVEY_LAG, and as
    /// the key of its answer in the letter of SendReview. Renaming one changes both.
    /// </summary>
    static readonly string[] reasonNames = ["gameplay", "understand", "strong", "lag", "bug", "cheat", "other"];

    readonly StarSlider starSLD = new() { Name = "RatingStars", Anchor = Anchor.Centre };
    readonly Bust wulfric = new(Wulfric.With("calm"), 430) { Anchor = Anchor.Bottom, Move = new(0, -4) };
    readonly Label says = new()
    {
        Style = Theme.Body.At(34),
        Align = .5f,
        Lines = 2,
    };
    readonly PlainButton laterBtn = new()
    {
        Name = "RateLater",
        Key = "VH_RATE_LATER",
        Size = ButtonSize.Large,
        Grow = 1,
    };
    readonly GoldButton rateBtn = new()
    {
        Name = "RateNow",
        Key = "VH_RATE_NOW",
        Icon = "star",
        Size = ButtonSize.Large,
        Grow = 1.6f,
    };
    readonly PlainButton feedbackBtn = new()
    {
        Name = "WriteInstead",
        Key = "VH_RATE_WRITE",
        Icon = "quill",
        Size = ButtonSize.Small,
        Anchor = Anchor.Centre,
    };
    readonly ChoiceCard[] reasons = [.. reasonNames.Select(name => new ChoiceCard($"VH_RATE_SURVEY_{name}".ToUpperInvariant()) { Height = 84 })];
    readonly YesButton nextBtn = new()
    {
        Name = "SurveyNext",
        Key = "VH_RATE_SURVEY_NEXT",
        Icon = "next",
        Grow = 1,
    };
    readonly Field inputIF = new()
    {
        Name = "SurveyText",
        HintKey = "VH_RATE_TEXT_HINT",
        Height = 300,
        Lines = 6,
        Limit = 2000,
    };
    readonly YesButton sendBtn = new()
    {
        Name = "SurveySend",
        Key = "VH_RATE_SEND",
        Icon = "mail",
        Size = ButtonSize.Large,
    };
    readonly Label rewardTMP = new() { Style = Theme.Figure.At(56).In(Theme.Gain), Align = .5f };
    readonly YesButton thanksBtn = new()
    {
        Name = "RateThanks",
        Key = "VH_RATE_THANKS_BUTTON",
        Size = ButtonSize.Large,
    };
    readonly Window window = new()
    {
        Name = "RatingPanel",
        Active = false,
        Width = 1420,
        Height = 690,
    };
    /// <summary>
    /// Null until Layout fills them; SetPanel would throw before that.
    /// </summary>
    Column rate = null!,
        feedback = null!,
        message = null!,
        thanks = null!;

    public Widget Layout()
    {
        rate = Answers(says, starSLD, new Row { Gap = 20, Children = [laterBtn, rateBtn] }, feedbackBtn);
        // Seven reasons and nextBtn make eight widgets, so Chunk(2) gives four full rows, with
        // nextBtn beside the last reason. With one more reason nextBtn would stand alone in a
        // fifth row.
        feedback = Answers([.. reasons.Cast<Widget>().Append(nextBtn).Chunk(2).Select(pair => new Row { Gap = 14, Children = [.. pair] })]);
        message = Answers(inputIF, sendBtn);
        thanks = Answers(
            new Prose("VH_RATE_THANKS_TEXT"),
            new Stage("pack-handful", 210) { Height = 240, Light = Theme.Rarity[1] },
            rewardTMP,
            thanksBtn
        );
        window.Close = Ways.Close;
        window.Page = new Row
        {
            Gap = 40,
            Children =
            [
                new Stack { Width = 440, Children = [new Vista(Vista.Mood.Day) { Radius = 14 }, wulfric] },
                new Stack { Grow = 1, Children = [rate, feedback, message, thanks] },
            ],
        };
        window.Add(this);
        // RatingController listens for the same close event to set its count back to 0; without
        // that it would not ask again.
        window.Add(new Door(FSMEvents.EventsName.OpenRatingPanel, FSMEvents.EventsName.CloseRatingPanel));
        return window;
    }

    static Column Answers(params Widget[] answers) =>
        new()
        {
            Gap = 24,
            Align = .5f,
            Children = [.. answers],
        };

    void SetPanel(Column shown, string title, string mood)
    {
        // Compares references, so passing one of the four columns leaves just that one active.
        foreach (var panel in new[] { rate, feedback, message, thanks })
            panel.Active = panel == shown;
        window.TitleKey = title;
        wulfric.Who = Wulfric.With(mood);
    }
}
