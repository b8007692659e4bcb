/*
 * Keeps a clock beside a tile: At stores the tile, and Follow places the sign anew in each late
 * update, so it stays there while the camera moves.
 */
namespace Vardholm.Client;

/// <summary>Says that time stands still for an army, beside it and below its label.</summary>
public sealed class PauseSign : Panel
{
    const float Size = 96;
    Loc tile;

    public PauseSign()
    {
        (Active, Width, Height, Anchor) = (false, Size, Size, Anchor.TopLeft);
        Add(new Seal("clock", Size));
        Add(new Follow());
    }

    public PauseSign At(Loc tile)
    {
        this.tile = tile;
        return this;
    }

    sealed class Follow : Component
    {
        protected override void OnLateUpdate()
        {
            var sign = (PauseSign)Node;
            var renderer = Scene.Renderer;
            // Pixels become canvas units first; then the corner goes 57.6 right and 48 up.
            sign.Move =
                renderer.Camera.ToScreen(Hex.World(sign.tile), renderer.Size) / sign.Canvas!.Density
                + new System.Numerics.Vector2(Size * .6f, -Size / 2);
        }
    }
}
