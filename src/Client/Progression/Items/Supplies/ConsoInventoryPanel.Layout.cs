/*
 * Shows the supplies as cards on shelves, with a detail card for the chosen one and a message when
 * nothing is held. Layout places the lasting widgets once; Setup then refills them from Held each
 * time the panel is enabled or a card is clicked. The state that ties it together is
 * selectedConso: a click stores the key through SelectConso and runs Setup again, which rebuilds
 * shelves and detail alike. Nothing is patched in place, so the widgets made by Thing and
 * DisplaySelection live until the next Setup.
 */
namespace Vardholm.Client;

partial class ConsoInventoryPanel
{
    /// <summary>
    /// The cupboard looks furnished even when little is held, since Setup adds bare shelves up to
    /// this number.
    /// </summary>
    const int LeastShelves = 3;

    readonly Column shelves = new() { Margin = 20 };
    readonly Card detail = new() { Width = 480 };
    readonly Panel emptyConsoText = new();

    public Widget Layout()
    {
        emptyConsoText.Add(
            new Drawing(
                (c, size) =>
                {
                    Kitten.Sit(c, size.X * .5f, size.Y * .57f, 190, Kitten.Ginger);
                    Kitten.Sit(c, size.X * .84f, size.Y * .26f, 130, Kitten.Grey);
                }
            )
        );
        emptyConsoText.Add(
            new Card
            {
                Width = 900,
                Anchor = Anchor.Bottom,
                Move = new(0, -44),
                Children =
                [
                    new Column
                    {
                        Margin = 24,
                        Gap = 8,
                        Children = [new Prose("VH_CONSO_EMPTY") { Style = Theme.Heading.At(38) }, new Prose("VH_CONSO_EMPTY_TEXT")],
                    },
                ],
            }
        );
        return new Row
        {
            Gap = 24,
            Components = [this],
            Children = [new Board { Grow = 1, Children = [new Scroll { Bar = Looks.ScrollBar, Children = [shelves] }, emptyConsoText] }, detail],
        };
    }

    void Setup()
    {
        var held = Held();
        // OnEnable clears the key, so each opening starts at the first kind; a click has set the
        // key already and passes by.
        if (selectedConso == "" && held.Count > 0)
            selectedConso = held[0].Key;
        shelves.DestroyChildren();
        foreach (var row in held.Chunk(Shelf.Places))
            shelves.Add(new Shelf([.. row.Select(kind => Thing(kind.Key, kind.Count))]));
        // Five kinds make one shelf of four and one with a single thing, so one bare shelf
        // follows. The count includes what was just added, so the old shelves must be gone first.
        while (shelves.Children.Count < LeastShelves)
            shelves.Add(new Shelf([]));
        (detail.Active, emptyConsoText.Active) = (held.Count > 0, held.Count == 0);
        // A miss yields the default tuple with Count 0, which the pattern rejects; Held itself
        // leaves out amounts of zero.
        if (held.Find(kind => kind.Key == selectedConso) is { Count: > 0 } chosen)
            DisplaySelection(chosen.Key, chosen.Count);
    }

    static RewardScriptable Look(string key) => RewardScriptableDataBase.GetRewardScriptableFromID(key)!;

    ConsoItem Thing(string key, int count) =>
        new(Look(key), count)
        {
            Name = key,
            Chosen = key == selectedConso,
            Clicked = () => SelectConso(key),
        };

    void DisplaySelection(string key, int count)
    {
        var look = Look(key);
        // Null for a kind that has no place to be used, or whose condition in LinkOf is not met;
        // the button below is then inactive.
        var link = LinkOf(key);
        // A kind without a text of its own falls back to the common one.
        var text = $"VH_CONSO_{key}";
        detail.DestroyChildren();
        detail.Add(
            new Column
            {
                Margin = 24,
                Gap = 16,
                Children =
                [
                    new Stage(look.image, 290) { Light = Theme.Rarity[3], Height = 350 },
                    new Prose("") { Text = look.name, Style = Theme.Heading.At(42) },
                    new Label
                    {
                        Text = Utils.texts.Format("VH_CONSO_HAVE", NumberFormat.FormatLong(count)),
                        Style = Theme.Strong,
                        Align = .5f,
                    },
                    new Rule(),
                    new Prose(Utils.texts.Has(text) ? text : "VH_CONSO_currency") { Style = Theme.Body.At(30) },
                    new Stack { Grow = 1 },
                    new GoldButton
                    {
                        Name = "GoToLink",
                        Key = "VH_CONSO_GO",
                        Size = ButtonSize.Large,
                        Active = link != null,
                        Clicked = link,
                    },
                ],
            }
        );
    }
}
