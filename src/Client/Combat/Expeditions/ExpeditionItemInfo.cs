/*
 * Draws one expedition as a poster that is either closed, a button with seal and title, or open, a
 * card with teaser, drops and start button. A click on the closed one calls the open callback, and
 * the choice panel then sets IsOpen on its posters. The start button is missing until ShowPrice
 * fills setOut, so that must be called after construction. The launch callback runs once the price
 * can be paid.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The poster of an expedition. The open one tells what may be found there and lets the hero set out.</summary>
public sealed class ExpeditionItemInfo : Panel
{
    const float OpenWidth = 1040;

    /// <summary>
    /// Icon for the seal of each region. The constructor looks it up by index and throws for a
    /// region that is not listed.
    /// </summary>
    static readonly Dictionary<Region, string> promises = new()
    {
        [Region.Ruins] = "helmet",
        [Region.Marches] = "army",
        [Region.Mine] = "gold",
        [Region.Wood] = "chest",
    };

    /// <summary>
    /// Keeps a fixed place in the card while ShowPrice exchanges the button inside.
    /// </summary>
    readonly Stack setOut = new() { Name = "SetOut" };
    readonly Widget closed,
        detail;

    readonly Action launch;

    public ExpeditionItemInfo(ExpeditionTypeScriptable type, Action<ExpeditionItemInfo> open, Action launch)
    {
        (Type, this.launch) = (type, launch);
        (Grow, Width) = (1, 10);
        Add(new Drawing(Poster));
        Add(
            closed = new Button
            {
                Name = $"Expedition{type.id}",
                Clicked = () => open(this),
                Children =
                [
                    new Column
                    {
                        Anchor = Anchor.Bottom,
                        Margin = 30,
                        Gap = 14,
                        Children =
                        [
                            new Seal(promises[type.Region], 108) { Anchor = Anchor.Top },
                            new Label
                            {
                                Key = type.expeditionTypeKey,
                                Style = Theme.Title.At(38),
                                Align = .5f,
                            },
                        ],
                    },
                ],
            }
        );
        // Detail reads Type, which is why Type is assigned at the top of the constructor.
        Add(detail = Detail());
        // Runs the setter, which needs closed and detail to exist, so it comes last.
        IsOpen = false;
    }

    static ExpeditionManager expeditionManager => hub.expeditionUpdater.expeditionManager;

    public ExpeditionTypeScriptable Type { get; }

    public bool IsOpen
    {
        get;
        set
        {
            // Stored for Poster, which paints by it. Open, the poster has a fixed width of 1040;
            // closed, it has width 10 and may grow.
            field = value;
            (closed.Active, detail.Active) = (!value, value);
            (Grow, Width) = value ? (0, OpenWidth) : (1, 10);
        }
    }

    public void ShowPrice()
    {
        int price = expeditionManager.LaunchExpPrice();
        // The kind of button depends on the price, so a new one is made each time. With default
        // settings the launches of a day cost 0, 800 and 1600.
        ActionButton launchBTN = price > 0 ? new PriceButton() : new GoldButton();
        launchBTN.Icon = "expedition";
        launchBTN.Size = ButtonSize.Large;
        launchBTN.Text = Utils.Text("VH_EXPEDITION_START");
        if (price > 0)
            launchBTN.Text += $"  {SpriteFormat.Price(price, me.freeExpeditionStart)}";
        launchBTN.Blocked = !CanLaunch(price);
        launchBTN.Clicked = OnClick;
        setOut.DestroyChildren();
        setOut.Add(launchBTN);
    }

    Card Detail() =>
        new()
        {
            Anchor = Anchor.Bottom,
            Width = OpenWidth - 80,
            Margin = 24,
            Children =
            [
                new Column
                {
                    Margin = 22,
                    Gap = 12,
                    Children =
                    [
                        new Label
                        {
                            Key = Type.expeditionTypeKey,
                            Style = Theme.Heading.At(42),
                            Align = .5f,
                        },
                        new Prose(Type.teaserKey),
                        new Row { Align = .5f, Children = [new AutoRewardGenerator { TileSize = 112 }.SetupList(Type.Drops)] },
                        setOut,
                    ],
                },
            ],
        };

    static bool CanLaunch(int price) => me.freeExpeditionStart > 0 || Utils.CanIBuy(price);

    void OnClick()
    {
        // Works out the price again at the click instead of relying on the one shown.
        if (CanLaunch(expeditionManager.LaunchExpPrice()))
            launch();
        else
            NoSapphires.Offer();
    }

    void Poster(SKCanvas c, Vector2 size)
    {
        var r = SKRect.Create(size.X, size.Y);
        // Both the clip for the picture and the line for the frame, so the two share their rounded
        // corners.
        using var edge = Brush.Box(r, 16);
        c.Save();
        c.ClipPath(edge, SKClipOperation.Intersect, true);
        if (IsOpen)
            Grain.Wood(c, r);
        // An open poster shows the country in its upper 56 percent, with wood below it; a closed
        // one is filled by it.
        Countryside.Draw(c, IsOpen ? new SKRect(0, 0, size.X, size.Y * .56f) : r, Type.Region, 40);
        if (!IsOpen)
            Brush.Fill(c, new SKRect(0, size.Y * .5f, size.X, size.Y), 0, SKColors.Transparent, new(20, 10, 6, 230));
        else
        {
            c.Translate(size.X * .22f, size.Y * .45f);
            c.Scale(.78f);
            WandererArt.Draw(c, Wandering.Running);
        }
        // Lifts the clip and the hero's shift and scale, which would otherwise distort and cut the
        // frame.
        c.Restore();
        if (IsOpen)
            Brush.Line(c, edge, 16, new(255, 196, 70, 120));
        // The lines go from wide to narrow, so the gold leaves a dark rim on either side.
        Brush.Line(c, edge, 8, Theme.Outline);
        Brush.Line(c, edge, IsOpen ? 5 : 3, Theme.Gold.Light, Theme.Gold.Dark);
    }
}
