/*
 * Builds and moves the sign of a battle scene: the loser's banner, the winner's banner or a seal,
 * and a word. OnSetUp hangs them on one panel, which OnCreate adds to the map labels and OnDestroy
 * removes. From then on OnLateUpdate pins the panel to the place on the screen and Pose sets each
 * part from age alone, so a hurried scene simply runs through the same poses faster.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>The banners and the word over the place.</summary>
partial class BattleScene
{
    const float banner = 128,
        aside = 62,
        above = 1.6f;

    /// <summary>Degrees.</summary>
    const float fallen = 105;

    readonly Panel sign = new()
    {
        Width = 640,
        Height = 230,
        Anchor = Anchor.TopLeft,
        Opacity = 0,
    };
    /// <summary>
    /// The first two stay null when there is nothing to hang, as for a scout's falling banner; the
    /// word is there after OnSetUp.
    /// </summary>
    Widget? falls,
        rises,
        word;

    protected override void OnSetUp()
    {
        falls = Hang(outcome.Falls is { } lost ? new Banner(lost, banner) : null);
        rises = Hang(
            outcome.Rises is { } won ? new Banner(won, banner)
            : look.Icon != "" ? new Seal(look.Icon, banner * .8f) { Face = look.Face }
            : null
        );
        var text = new Label { Style = look.Word, Align = .5f };
        if (outcome.End == BattleEnd.Scouted)
            text.Text = $"{NumberFormat.Format(outcome.Soldiers)} <sprite=soldier>";
        else
            text.Key = look.Key;
        word = new Panel { Anchor = Anchor.Top, Children = [text] };
        sign.Add(word);
    }

    /// <summary>
    /// The extra panel holds the anchor, so Pose can turn, move and scale it without touching the
    /// cloth inside.
    /// </summary>
    Panel? Hang(Widget? cloth)
    {
        if (cloth == null)
            return null;
        var hung = new Panel { Anchor = Anchor.Bottom, Children = [cloth] };
        sign.Add(hung);
        return hung;
    }

    protected override void OnLateUpdate()
    {
        // Age is -1 until the scene's turn comes, and until then the sign keeps its opacity of 0.
        if (age < 0 || sign.Canvas is not { } canvas)
            return;
        var foot = Scene.Renderer.Camera.ToScreen(outcome.Place + new Vector3(0, above, 0), Scene.Renderer.Size) / canvas.Density;
        sign.Move = foot - new Vector2(sign.Box.Width / 2, sign.Box.Height);
        // The bounds are reversed on purpose, so it counts down: 1 until age 2.05, then falling to
        // 0 at 2.4.
        sign.Opacity = Part(length, length - .35f);
        Pose();
    }

    /// <summary>How much of a part of the scene has passed.</summary>
    float Part(float from, float to) => Math.Clamp((age - from) / (to - from), 0, 1);

    void Pose()
    {
        bool attackFails = outcome.End is BattleEnd.Repelled or BattleEnd.CityHeld;
        if (falls != null)
        {
            // Squared below, so that the banner tips slowly at first and then drops.
            float t = Part(.1f, .6f);
            falls.Turn = fallen * t * t;
            falls.Move = new((attackFails ? aside : 0) + aside * t, 70 * t * t);
            falls.Opacity = 1 - Part(.4f, .65f);
        }
        if (rises != null)
        {
            // A defender who holds stands there from the start, pushed aside and shaking, and
            // moves to the middle between .4 and .7. A new master only pops up from .35 on.
            float t = attackFails ? 1 : Part(.35f, .7f);
            rises.Scale = t <= 0 ? 0 : .5f + .5f * Ease.OutBack(t);
            rises.Move = new(attackFails ? -aside * (1 - Part(.4f, .7f)) : 0, 80 * (1 - Ease.OutBack(t)));
            rises.Turn = attackFails ? 9 * MathF.Sin(age * 26) * (1 - Part(.1f, .6f)) : 0;
        }
        float said = Part(.55f, .8f);
        word!.Scale = said <= 0 ? 0 : 1.5f - .5f * Ease.OutBack(said);
        word.Opacity = said;
    }
}
