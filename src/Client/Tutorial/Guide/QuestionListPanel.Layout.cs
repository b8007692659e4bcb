/*
 * Builds the window of the guide: a ribbon for each chapter, the answer book, the cross and the
 * title. The panel starts inactive, and OnEnable of the component attached here chooses the first
 * chapter.
 */
namespace Vardholm.Client;

partial class QuestionListPanel
{
    readonly Column chapters = new()
    {
        Width = 360,
        Gap = 14,
        Anchor = Anchor.TopLeft,
        Move = new(0, 160),
    };
    readonly GameGuideAnswerScript visual = new();

    public Widget Layout()
    {
        // The ribbons must stand in the order of _questionGuide, because SelectQuestion pairs the
        // two by position; one more Chapter in between would light the wrong ribbon. Each ribbon's
        // click keeps its own category, as foreach has a new variable for each round.
        foreach (var category in questionCategoryGuide._questionGuide)
            chapters.Add(new Chapter(category.icon, category._titleKey) { Name = category._titleKey, Clicked = () => SelectQuestion(category) });
        return new Panel
        {
            Name = "GameGuide",
            Active = false,
            Width = 1830,
            Height = 980,
            Anchor = Anchor.Centre,
            Components = [this, new Door(Screen.GameGuide)],
            Children =
            [
                chapters,
                visual.Layout(),
                new Medallion("cross", 76)
                {
                    Name = "ExitClick",
                    Face = Theme.Walnut,
                    Anchor = Anchor.TopRight,
                    Clicked = ExitGameGuide,
                },
                new Plate
                {
                    Anchor = Anchor.TopLeft,
                    Move = new(28, 50),
                    Height = 78,
                    Children =
                    [
                        new Label
                        {
                            Key = "VH_GGUIDE_TITLE",
                            Style = Theme.Title.At(40),
                            Margin = 30,
                        },
                    ],
                },
            ],
        };
    }
}
