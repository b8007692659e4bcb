/*
 * Puts a figure together from a fixed list of parts and moves it with named clips. Play starts a
 * gesture, and where idles names a successor it queues that one to loop afterwards. The clips
 * write to this panel's own Turn, Move and Scale, so one that is cut short can leave its last
 * value to the next.
 */
namespace Vardholm.Client;

/// <summary>The keeper of the shop, who means every word.</summary>
public sealed class ShopKeeper : Panel
{
    const float Size = 330;

    /// <summary>What he goes on with after each of his gestures.</summary>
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

    readonly ClipPlayer clips;

    public ShopKeeper()
    {
        (Width, Height) = (Size, Size);
        Add(new Avatar(Person.Of(face), Size));
        Add(
            clips = new ClipPlayer
            {
                Clips = new()
                {
                    ["selling"] = p => Gesture(p, 1, 14),
                    ["selling_gold"] = p => Gesture(p, 1, 14),
                    ["hard_selling"] = p => Gesture(p, 3, 22),
                    ["hard_selling_gold"] = p => Gesture(p, 3, 22),
                    ["not_enough_money"] = p => p.Animate(2.4, Ease.Linear, t => Turn = 3 * MathF.Sin(MathF.Tau * t)),
                    ["selling_idle"] = Breathe,
                    ["selling_idle_gold"] = Breathe,
                },
            }
        );
    }

    /// <summary>A gesture that he does not know leaves him at what he does.</summary>
    public void Play(string animation)
    {
        if (!clips.Clips.ContainsKey(animation))
            return;
        // Only a gesture without a successor loops by itself: "selling" runs once and hands over
        // to "selling_idle", while "not_enough_money" repeats until something else is played.
        clips.Play(animation, loop: !idles.ContainsKey(animation));
        if (idles.TryGetValue(animation, out var idle))
            clips.Queue(idle, loop: true);
    }

    async Task Gesture(ClipPlayer player, int hops, float height)
    {
        Turn = 0;
        // The absolute sine gives one arc per hop, and the minus sign lifts him. Three hops last
        // 1.35 and touch the ground at t = 1/3, 2/3 and 1, so he ends where he began.
        await player.Animate(.45 * hops, Ease.Linear, t => Move = new(0, -height * MathF.Abs(MathF.Sin(MathF.PI * hops * t))));
    }

    /// <summary>
    /// Clears the tilt and shift a gesture may have left. The scale swings between .988 and 1.012
    /// and is 1 at both ends, so the loop shows no jump.
    /// </summary>
    Task Breathe(ClipPlayer player)
    {
        (Turn, Move) = (0, default);
        return player.Animate(3, Ease.Linear, t => Scale = 1 + .012f * MathF.Sin(MathF.Tau * t));
    }
}
