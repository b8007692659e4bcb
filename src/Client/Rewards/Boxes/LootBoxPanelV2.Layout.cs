/*
 * Builds the treasury screen and keeps it in step with the player's stock. The constructor creates
 * the two card panels and the chest, Layout places them in one tree, and ShowBoxes decides what is
 * visible from isOpening, lootBoxToOpen and the counts. Select calls ShowBoxes after each choice,
 * and Open calls it once isOpening is set, to clear the screen for the opening.
 */
using SkiaSharp;

namespace Vardholm.Client;

partial class LootBoxPanelV2
{
    readonly Vault vault = new();
    readonly BigItemReveal great = new();
    readonly SmallChestPanel smallChestScript;
    public readonly BigLootBoxPanel bigBoxScript;
    readonly ChestAnim chest;
    readonly Sparks stars = RevealLight.Stars(Theme.Gold.Light, 560);
    /// <summary>
    /// Invisible until ChestAnim raises its opacity for two frames as the lid bursts open.
    /// </summary>
    readonly Panel flash = new() { Look = (c, _, _) => c.Clear(SKColors.White), Opacity = 0 };

    // What leaves when a box is opened.
    readonly Panel infoPanel =
            new()
            {
                Width = 400,
                Anchor = Anchor.Left,
                Move = new(36, 30),
                Look = Looks.Plate,
            },
        boxes =
            new()
            {
                Anchor = Anchor.Right,
                Move = new(-36, 30),
                Look = Looks.Plate,
            };
    readonly Panel buttons = new() { Anchor = Anchor.Bottom, Margin = 32 },
        nothing = new();
    readonly Label called = new() { Style = Theme.Display.At(50), Align = .5f };
    /// <summary>
    /// The card panels listen to Enter too; ShowBoxes switches this button off while isOpening, so
    /// that Enter does not belong to both.
    /// </summary>
    readonly GoldButton openBoxBTN = new()
    {
        Name = "OpenOne",
        Components = [new Shortcut(Key.Enter)],
        Size = ButtonSize.Large,
        Width = 330,
    };
    readonly PlainButton openBoxMultipleBTN = new()
    {
        Name = "OpenAll",
        Size = ButtonSize.Large,
        Width = 330,
    };
    readonly Panel ways = new() { Anchor = Anchor.TopLeft, Margin = 24 };
    readonly Plaque title = new() { Key = "VH_BOX_TITLE", Move = new(0, 24) };

    /// <summary>
    /// These are made here because a field initializer cannot use other instance members. Both card
    /// panels get the same vault and the same great reveal, so each must leave them in a state the
    /// other can start from.
    /// </summary>
    public LootBoxPanelV2()
    {
        smallChestScript = new(vault, great);
        bigBoxScript = new(vault, great) { ToInventory = ConfirmGoToInventory };
        chest = new(vault.Chest, stars, flash);
    }

    public Widget Layout()
    {
        (openBoxBTN.Clicked, openBoxMultipleBTN.Clicked) = (OpenLootBox, OpenMultiLootBox);
        buttons.Add(
            new Column
            {
                Gap = 14,
                Children =
                [
                    called,
                    new Row
                    {
                        Gap = 24,
                        Align = .5f,
                        Children = [openBoxBTN, openBoxMultipleBTN],
                    },
                ],
            }
        );
        ways.Add(
            new Row
            {
                Gap = 28,
                Children =
                [
                    Way("inventory", "VH_HUD_ITEMS", Theme.Walnut, ConfirmGoToInventory),
                    Way("shop", "VH_HUD_SHOP", Theme.Lacquer, ConfirmGoToShop),
                ],
            }
        );
        return new Stack
        {
            Name = "LootBoxPanel",
            Active = false,
            Components = [this, new Door(Screen.LootBox)],
            Children =
            [
                new Backdrop(),
                vault,
                stars,
                title,
                infoPanel,
                boxes,
                buttons,
                nothing,
                smallChestScript.Layout(),
                bigBoxScript.Layout(),
                flash,
                ways,
                new Panel
                {
                    Anchor = Anchor.TopRight,
                    Margin = 24,
                    Children =
                    [
                        new Medallion("cross", 76)
                        {
                            // Unlike the ways to inventory and shop, the cross is not hidden by
                            // ShowBoxes while a box is opened. OnClickQuit asks the player first
                            // if cards are still face down.
                            Name = "ExitClick",
                            Face = Theme.Walnut,
                            Clicked = OnClickQuit,
                        },
                    ],
                },
                great.Layout(),
            ],
        };
    }

    static Medallion Way(string icon, string key, Ramp face, Action go) =>
        new(icon)
        {
            CaptionKey = key,
            Face = face,
            Clicked = go,
        };

    /// <summary>All kinds that the player holds, and what can be done with the chosen one.</summary>
    void ShowBoxes()
    {
        var held = HeldBox.All.Where(box => box.Count > 0).ToList();
        // Boxes may be held with none chosen: then the rack and the prompt are shown, but neither
        // the odds nor the open buttons.
        bool chosen = !isOpening && lootBoxToOpen != null;
        (boxes.Active, nothing.Active) = (!isOpening && held.Count > 0, !isOpening && held.Count == 0);
        (infoPanel.Active, openBoxBTN.Active, buttons.Active) = (chosen, chosen, !isOpening && held.Count > 0);
        (title.Active, ways.Active) = (!isOpening, !isOpening);
        // With a single box, opening all would do the same as opening one.
        openBoxMultipleBTN.Active = chosen && lootBoxToOpen!.Count > 1;
        // While opening, only the visibility changes. The rack and the texts are rebuilt when
        // ToggleButtons selects again, with the counts as they are then.
        if (isOpening)
            return;
        // Only the empty case is handled here; for a chosen box, Select calls chest.Show after
        // this method.
        if (lootBoxToOpen == null)
            chest.Hide();
        // One tile or two side by side: less the margins of 22 on both sides, 232 leaves 188 for
        // one tile, and 436 leaves 392, which is two of 188 and the gap of 16. More kinds add
        // rows, not width.
        boxes.Width = held.Count == 1 ? 232 : 436;
        // This runs at each choice, so old tiles must go before the new ones come, or they would
        // pile up.
        boxes.DestroyChildren();
        boxes.Add(Rack(held));
        nothing.DestroyChildren();
        if (held.Count == 0)
            nothing.Add(Nothing());
        called.Text = lootBoxToOpen?.Name ?? Utils.Text("VH_BOX_CHOOSE");
        // Without a choice the odds and both buttons are already hidden, so their old contents can
        // stay.
        if (lootBoxToOpen is not { } box)
            return;
        openBoxBTN.Text = Utils.Text("VH_OPEN") + " X1";
        openBoxMultipleBTN.Text = Utils.texts.Format("VH_BOX_OPENALL", box.Count);
        infoPanel.DestroyChildren();
        infoPanel.Add(new LootOdds(box.Kind) { Margin = 26 });
    }

    /// <summary>
    /// Two tiles to a row, in the order of HeldBox.All: five kinds give rows of 2, 2 and 1.
    /// </summary>
    Column Rack(List<HeldBox> held) =>
        new()
        {
            Margin = 22,
            Gap = 16,
            Children = [.. held.Select(Tile).Chunk(2).Select(two => new Row { Gap = 16, Children = [.. two] })],
        };

    /// <summary>
    /// Chosen compares references, which works because HeldBox.All keeps one object per kind and
    /// the choice is taken from it. A click selects the box and rebuilds the rack, and so moves the
    /// mark.
    /// </summary>
    CofferTile Tile(HeldBox box) =>
        new(box.Look)
        {
            Name = box.Kind.Type,
            Caption = box.Name,
            Count = box.Count,
            Chosen = box == lootBoxToOpen,
            Clicked = () => Select(box),
        };

    /// <summary>
    /// Shown only when no box is held, when the chest is hidden too. The drawing reads the height
    /// of the dais each time it is drawn, not when it is built, so the kitten sits where the chest
    /// would stand.
    /// </summary>
    Stack Nothing() =>
        new()
        {
            Children =
            [
                new Drawing((c, size) => Kitten.Sit(c, size.X / 2, vault.Dais.Y, 190, Kitten.Ginger)),
                new Column
                {
                    Anchor = Anchor.Centre,
                    Move = new(0, -40),
                    Gap = 10,
                    Width = 700,
                    Children =
                    [
                        new Label
                        {
                            Key = "VH_BOX_NONE",
                            Style = Theme.Display.At(58),
                            Align = .5f,
                        },
                        new Label
                        {
                            Key = "VH_BOX_NONE_HINT",
                            Style = Theme.OnMap.At(32),
                            Align = .5f,
                            Lines = 2,
                        },
                    ],
                },
                new PriceButton
                {
                    Key = "VH_BOX_TOSHOP",
                    Size = ButtonSize.Large,
                    Icon = "shop",
                    Anchor = Anchor.Bottom,
                    Margin = 48,
                    Clicked = ConfirmGoToShop,
                },
            ],
        };
}
