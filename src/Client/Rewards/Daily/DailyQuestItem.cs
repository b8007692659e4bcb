/*
 * Builds the poster of one daily quest: a picture with its seal, the title and description, the
 * sapphires it pays, and a claim button or progress bar. The constructor reads the quest once, so
 * a poster does not follow later changes and has to be built again to show them. Claims go to the
 * manager, which marks the quest as paid and triggers the event for a refresh.
 */
namespace Vardholm.Client;

/// <summary>A quest of the day as a poster on the board. The seal tells that it is paid.</summary>
public sealed class DailyQuestItem : Card
{
    public DailyQuestItem(DailyQuest quest)
    {
        Grow = 1;
        // A quest has three looks: unfinished with a yellow bar, done with the card chosen and a
        // claim button, and paid with a green bar and the wax seal.
        Chosen = quest.done && !quest.rewarded;
        // Only q1 gets the town, without dusk; another id gets the red city at dusk.
        bool builds = quest.id == "q1";
        var picture = new Place(builds ? "place-town" : "place-city-red")
        {
            Dusk = !builds,
            Grow = 1,
            Height = 40,
            Children =
            [
                new Seal(quest.iconType, 116)
                {
                    Face = FeatColour.Of(quest.color),
                    Anchor = Anchor.BottomLeft,
                    Margin = 14,
                },
            ],
        };
        if (quest.rewarded)
            picture.Add(new WaxSeal("check", 190) { Anchor = Anchor.Centre });
        Add(
            new Column
            {
                Margin = 20,
                Gap = 14,
                Children =
                [
                    picture,
                    new Label
                    {
                        Text = quest.Title,
                        Style = Theme.Heading.At(42),
                        Align = .5f,
                    },
                    new Label
                    {
                        Text = quest.Description,
                        Style = Theme.Body.At(30),
                        Align = .5f,
                        Lines = 2,
                        Height = 84,
                    },
                    new Row
                    {
                        Gap = 18,
                        Height = Theme.ButtonLarge,
                        Children =
                        [
                            new Label
                            {
                                Text = $"{quest.reward} <sprite=sapphire>",
                                Style = Theme.Figure.At(44),
                                Anchor = Anchor.Left,
                            },
                            quest.done && !quest.rewarded ? Claim(quest) : Progress(quest),
                        ],
                    },
                ],
            }
        );
        // Added to the card itself and not to the column, so that the column's margin does not
        // hold it. The move lifts 40 of its 84 units above the upper edge.
        Add(new Icon("pin", 84) { Anchor = Anchor.Top, Move = new(0, -40) });
    }

    /// <summary>
    /// The button stays until the poster is rebuilt, so ClaimQuestReward checks for itself whether
    /// the quest is already paid.
    /// </summary>
    static YesButton Claim(DailyQuest quest) =>
        new()
        {
            Name = "ClaimQuest",
            Key = "VH_CLAIM",
            Size = ButtonSize.Large,
            Grow = 1,
            Clicked = () => hub.dailyQuestManager.ClaimQuestReward(quest).Alone(),
        };

    /// <summary>
    /// AddQuest counts on past the target, so both bar and text are limited: 7 of 5 gives a full
    /// bar and "5 / 5". The cast comes before the division, which would otherwise give 0 for every
    /// unfinished quest.
    /// </summary>
    static ProgressBar Progress(DailyQuest quest) =>
        new()
        {
            Value = Math.Min(1, (float)quest.value / quest.targetValue),
            Text = $"{Math.Min(quest.value, quest.targetValue)} / {quest.targetValue}",
            Face = quest.done ? Theme.Green : Theme.Yellow,
            Height = 48,
            Grow = 1,
            Anchor = Anchor.Left,
        };
}
