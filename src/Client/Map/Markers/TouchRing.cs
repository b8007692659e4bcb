using System.Numerics;

namespace Vardholm.Client;

/// <summary>The ring that a touch leaves on the ground.</summary>
sealed class TouchRing
{
    const float duration = .4f,
        height = .12f;

    readonly Material material = FlatShapes.Paint(default);
    VHTween? _tween;

    /// <summary>The place, and the strength left.</summary>
    Vector4 _ClickPos;

    public void Start(Vector3 at)
    {
        VHTweenManager.DestroyTween(_tween);
        _tween = VHTweenManager.AddSimpleEaseTween(duration, value => _ClickPos = new(at, (1 - value) * .5f));
    }

    public void Draw(IRenderer renderer)
    {
        if (_ClickPos.W <= 0)
            return;
        var at = new Vector3(_ClickPos.X, height, _ClickPos.Z);
        // As large on the screen from far away as from near.
        float size = Vector3.Distance(renderer.Camera.Place, at) / 45 * (.3f + (.5f - _ClickPos.W) * 4);
        material.Values["_MainColor"] = new Vector4(1, .96f, .78f, _ClickPos.W * 2);
        renderer.Draw(FlatShapes.Ring, material, [Matrix4x4.CreateScale(size, 1, size) * Matrix4x4.CreateTranslation(at)]);
    }
}
