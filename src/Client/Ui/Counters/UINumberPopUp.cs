/*
 * Plays a short text animation on its node. SetPopUp writes the text, activates the node and
 * starts a mover, which feeds UpdatePopUp and ends in FinishPopUp, where the node is hidden again.
 * UIScrollingNumber reads popUpActive meanwhile to add a new difference to the one still showing.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>Shows by how much a number has changed: it moves along its curves and fades away.</summary>
public sealed class UINumberPopUp : Component
{
    public float duration = 1.6f;
    public Label? popUpTMP;

    /// <summary>Downwards from its place, in canvas units.</summary>
    public Curve yPosCurve = new(new Curve.Key(0, 0, 0, 60), new Curve.Key(1, 44)),
        scaleCurve = new(new Curve.Key(0, .6f), new Curve.Key(.15f, 1.15f), new Curve.Key(.3f, 1)),
        opacityCurve = new(new Curve.Key(0, 1), new Curve.Key(.7f, 1), new Curve.Key(1, 0));
    public bool showSprite = true,
        popUpActive;

    Widget Widget => (Widget)Node;

    /// <summary>
    /// A label set beforehand is kept; otherwise the node itself or its first label child serves,
    /// and First throws if there is none.
    /// </summary>
    protected override void OnSetUp() => (popUpTMP ??= Node as Label ?? Node.Children.OfType<Label>().First()).Text = "";

    public void SetPopUp(string text)
    {
        popUpTMP!.Text = showSprite ? text + " <sprite=0>" : text;
        Node.Active = popUpActive = true;
        Mover.Of(Node).Play(duration, Ease.Linear, UpdatePopUp, then: FinishPopUp);
    }

    public void UpdatePopUp(float v)
    {
        Widget.Move = new Vector2(0, yPosCurve[v]);
        Widget.Scale = scaleCurve[v];
        // Full until v = .7, which is 1.12 of the 1.6 duration, then down to 0.
        Widget.Opacity = Math.Clamp(opacityCurve[v], 0, 1);
    }

    public void FinishPopUp() => Node.Active = popUpActive = false;
}
