using SkiaSharp;

namespace Vardholm.Client;

partial class PackCreationScript
{
    const int InARow = 5;

    readonly Stack card = new() { Width = 800 };
    readonly Label notice = new() { Style = Theme.Body, Height = 40 };
    readonly Field packName = Text("packName", 40),
        packSprite = Text("packSprite", 30),
        packBgColor = Text("packBgColor", 6),
        packTitleColor = Text("packTitleColor", 6),
        clockColor = Text("clockColor", 6);
    readonly Field[] amounts = [.. PackReferences.All.Select(frame => Text(frame.Key, 6))];

    public Widget Layout()
    {
        Field[] looks = [packName, packSprite, packBgColor, packTitleColor, clockColor];
        foreach (var field in looks.Concat(amounts))
            field.Changed = _ => createpackdesign();
        Write(
            new()
            {
                packName = "The heavy chest",
                packSprite = "chest-big",
                packBgColor = "D23B2C",
                packTitleColor = "FFE9B0",
                clockColor = "FFFFFF",
                content = new() { ["sapphires"] = 500, ["chestsDivin"] = 1 },
            }
        );
        return new Window
        {
            Name = "PackCard",
            Title = "Pack card",
            Close = Back,
            Components = [this],
            Page = new Row
            {
                Gap = 30,
                Children =
                [
                    card,
                    new Column
                    {
                        Grow = 1,
                        Gap = 10,
                        Children =
                        [
                            DevPanel.Line(DevPanel.Named("Title", packName), DevPanel.Named("Picture", packSprite)),
                            DevPanel.Line(
                                DevPanel.Named("Ground", packBgColor),
                                DevPanel.Named("Title's colour", packTitleColor),
                                DevPanel.Named("Clock's colour", clockColor)
                            ),
                            .. PackReferences.All.Zip(amounts, (frame, field) => DevPanel.Named(frame.Name, field)).Chunk(3).Select(DevPanel.Line),
                            notice,
                            DevPanel.Line(DevPanel.Act("Copy", Copy, "CopyPack"), DevPanel.Act("Paste", Paste, "PastePack")),
                        ],
                    },
                ],
            },
        };
    }

    static Field Text(string name, int limit) =>
        new()
        {
            Name = name,
            Limit = limit,
            Height = 56,
            Grow = 1,
        };

    void createpackdesign()
    {
        var pack = Read();
        var things = PackReferences.All.Where(frame => pack.content.ContainsKey(frame.Key)).Select(frame => Frame(frame, pack.content[frame.Key]));
        notice.Text = "";
        card.DestroyChildren();
        card.Add(new Card());
        card.Add(
            new Column
            {
                Margin = 16,
                Gap = 12,
                Children =
                [
                    new Stage(pack.packSprite, 260)
                    {
                        Light = SKColor.TryParse(pack.packBgColor, out var ground) ? Ramp.Of(ground) : Theme.Lacquer,
                        Grow = 1,
                        Height = 100,
                        Children =
                        [
                            new TimeLeft(new Label { Text = "23h 59m", Style = Theme.LightStrong.At(28).In(Colour(pack.clockColor)) })
                            {
                                Anchor = Anchor.TopLeft,
                                Margin = 12,
                            },
                        ],
                    },
                    new Plate { Height = 70, Children = [ShopParts.Line(pack.packName, Theme.HeadingLight.In(Colour(pack.packTitleColor)))] },
                    .. things.Chunk(InARow).Select(row => new Row { Gap = 12, Children = row }),
                ],
            }
        );
    }

    static SKColor Colour(string hex) => SKColor.TryParse(hex, out var colour) ? colour : SKColors.White;

    static Widget Frame(PackReferences.Frame frame, int number)
    {
        var picture = frame.Draw(number);
        return new Niche(picture.Icon, Theme.Rarity[picture.Light])
        {
            Count = picture.Pieces,
            Share = picture.Pieces > InARow ? .8f : .66f,
            Grow = 1,
            Width = 10,
            Height = 150,
        };
    }
}
