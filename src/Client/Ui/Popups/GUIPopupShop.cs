using System.Numerics;

namespace Vardholm.Client;

/// <summary>The shop keeper says something. A tap anywhere ends it.</summary>
public sealed class GUIPopupShop : Component
{
    /// <summary>What the keeper goes on with after each of his gestures.</summary>
    static readonly Dictionary<string, string> idles = new()
    {
        ["selling"] = "selling_idle",
        ["hard_selling"] = "selling_idle",
        ["selling_gold"] = "selling_idle_gold",
        ["hard_selling_gold"] = "selling_idle_gold",
    };

    static readonly string[] face =
    [
        "bg-pavilion",
        "arm-doublet",
        "head-human",
        "skin-honey",
        "mouth-grin-human",
        "eyes-brown",
        "hair-sides-grey",
        "beard-moustache",
    ];

    readonly Panel shopKeeper;
    readonly ClipPlayer clips;
    readonly Label messageTMP = new() { Style = Theme.Body.At(36), Lines = 0 };
    readonly Button button = new();
    readonly VHTweenScaler tween = new()
    {
        curve = new(new Curve.Key(0, .92f), new Curve.Key(.6f, 1.02f), new Curve.Key(1, 1)),
        finalScale = Vector3.One,
    };

    public GUIPopupShop()
    {
        shopKeeper = new Panel
        {
            Width = 330,
            Height = 330,
            Children = [new Avatar(Person.Of(face), 330)],
        };
        clips = new ClipPlayer
        {
            Clips = new()
            {
                ["selling"] = p => Gesture(p, 1, 14),
                ["selling_gold"] = p => Gesture(p, 1, 14),
                ["hard_selling"] = p => Gesture(p, 3, 22),
                ["hard_selling_gold"] = p => Gesture(p, 3, 22),
                ["not_enough_money"] = p => p.Animate(2.4, Ease.Linear, t => shopKeeper.Turn = 3 * MathF.Sin(MathF.Tau * t)),
                ["selling_idle"] = Breathe,
                ["selling_idle_gold"] = Breathe,
            },
        };
        shopKeeper.Add(clips);
    }

    public Widget Layout() =>
        new Stack
        {
            Name = "PopupShop",
            Active = false,
            Components = [this],
            Children =
            [
                new Window
                {
                    Width = 1180,
                    Height = 470,
                    Components = [tween],
                    Page = new Row
                    {
                        Gap = 40,
                        Children =
                        [
                            shopKeeper,
                            new Column
                            {
                                Gap = 16,
                                Grow = 1,
                                Align = .5f,
                                Children =
                                [
                                    new Label { Key = "VH_SHOPKEEPER", Style = Theme.Heading.At(42) },
                                    new Rule(),
                                    messageTMP,
                                    new Panel
                                    {
                                        Components = [new DecoPopup { loopTime = 1.2f }],
                                        Children = [new Label { Key = "VH_TAP_ANYWHERE", Style = Theme.Small }],
                                    },
                                ],
                            },
                        ],
                    },
                },
                new Panel { Children = [button] }, // above the window
            ],
        };

    /// <param name="animation">Empty: the keeper is not there.</param>
    public void Set(string msg, Action yesAction, string animation)
    {
        messageTMP.Text = msg;
        button.Clicked = yesAction;
        Node.Active = true;
        tween.CreateTween();
        shopKeeper.Active = animation != "";
        if (!clips.Clips.ContainsKey(animation))
            return;
        clips.Play(animation, loop: !idles.ContainsKey(animation));
        if (idles.TryGetValue(animation, out var idle))
            clips.Queue(idle, loop: true);
    }

    async Task Gesture(ClipPlayer player, int hops, float height)
    {
        shopKeeper.Turn = 0;
        await player.Animate(.45 * hops, Ease.Linear, t => shopKeeper.Move = new(0, -height * MathF.Abs(MathF.Sin(MathF.PI * hops * t))));
    }

    Task Breathe(ClipPlayer player)
    {
        (shopKeeper.Turn, shopKeeper.Move) = (0, default);
        return player.Animate(3, Ease.Linear, t => shopKeeper.Scale = 1 + .012f * MathF.Sin(MathF.Tau * t));
    }
}
