/*
 * Builds the open book of the guide and refills it whenever the question changes. Layout wires the
 * arrows to ChangeGuidePage and puts book and arrows into one stack. SetupPage empties both
 * columns and fills them from the current Question, so category and currentPage must be set before
 * it runs. The columns themselves stay; only their contents are replaced.
 */
namespace Vardholm.Client;

partial class GameGuideAnswerScript
{
    const float TextWidth = 600,
        AnswerHeight = 420,
        SmallLetters = 34;
    /// <summary>
    /// Tried in this order, so the larger size must stand first. A text 430 high at 46 and 380 high
    /// at 40 is written at 40; if neither stays below AnswerHeight, SmallLetters is taken.
    /// </summary>
    static readonly float[] largeLetters = [46, 40];

    readonly Column question = new() { Gap = 22 },
        answer = new() { Gap = 24 };
    readonly Medallion leftArrow = Arrow("back", "PreviousPage", Key.Left),
        rightArrow = Arrow("next", "NextPage", Key.Right);
    readonly Book book;

    public GameGuideAnswerScript() => book = new(question, answer);

    static Medallion Arrow(string icon, string name, Key key) =>
        new(icon, 92)
        {
            Name = name,
            Face = Theme.Walnut,
            Components = [new Shortcut(key)],
        };

    public Widget Layout()
    {
        (leftArrow.Clicked, rightArrow.Clicked) = (() => ChangeGuidePage(-1), () => ChangeGuidePage(1));
        (leftArrow.Anchor, leftArrow.Move) = (Anchor.BottomLeft, new(20, 14));
        (rightArrow.Anchor, rightArrow.Move) = (Anchor.BottomRight, new(-20, 14));
        return new Stack
        {
            Width = 1480,
            Height = 940,
            Anchor = Anchor.BottomRight,
            Move = new(-28, 0),
            Components = [this],
            Children = [book, new Panel { Children = [leftArrow, rightArrow] }],
        };
    }

    void SetupPage()
    {
        int pages = category.questionsList.Count;
        // ChangeGuidePage adds its delta as it is, so the range of currentPage rests on these
        // arrows being off at the ends: with 3 pages, the left one at 0 and the right one at 2.
        leftArrow.Active = currentPage > 0;
        rightArrow.Active = currentPage < pages - 1;
        question.DestroyChildren();
        question.Add(
            new Label
            {
                Key = Question._questionKey,
                Style = Theme.Heading.At(44),
                Align = .5f,
                Lines = 2,
            }
        );
        var picture = Question._image.Paint();
        picture.Grow = 1;
        question.Add(picture);
        if (pages > 1)
            question.Add(new PageDots(pages, currentPage));
        var text = Scene.Texts.Format(Question._descriptionKey, GameSettings.cityDefenseMultiplicator);
        answer.DestroyChildren();
        answer.Add(new Stack { Grow = 1 });
        answer.Add(new Rule());
        answer.Add(
            new Label
            {
                Name = "Answer",
                Text = text,
                Style = Writing(text),
                Lines = 0,
            }
        );
        answer.Add(new Rule());
        answer.Add(new Stack { Grow = 1 });
        // A link wins over a panel, in the same order as in OnClickBtn. The level is checked for
        // panels only, since && binds tighter than ||.
        bool leadsOut = Question.gotoLink != "";
        if (leadsOut || Question.gotoPanel != "" && IsOpen(Question))
            answer.Add(
                new YesButton
                {
                    Name = "GoTo",
                    Key = "VH_GOTO",
                    Icon = leadsOut ? "share" : "",
                    Anchor = Anchor.Centre,
                    Clicked = OnClickBtn,
                }
            );
    }

    /// <summary>Short answers are written larger, so that the page looks filled.</summary>
    static TextStyle Writing(string text) =>
        Theme.Body.At(largeLetters.FirstOrDefault(size => Fonts.Height(text, TextWidth, Theme.Body.At(size)) < AnswerHeight, SmallLetters));
}
