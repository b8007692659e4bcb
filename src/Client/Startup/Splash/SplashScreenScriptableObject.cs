using System.Numerics;

namespace Vardholm.Client;

/// <summary>How the first screen looks. An event may bring another one.</summary>
public sealed class SplashScreenScriptableObject
{
    public Painter SplashImag = SplashPicture.Paint;

    /// <summary>None: the game's own title, in the player's language.</summary>
    public Painter? SplashLogo;

    /// <summary>Away from its anchor, in canvas units, y up.</summary>
    public Vector2 positionLogo = new(250, -90);

    /// <summary>0 top left, 4 the centre, 8 bottom right.</summary>
    public int ancrageLogo;
    public Vector3 tailleLogo = Vector3.One;

    /// <summary>How far up the picture moves on windows that are no square.</summary>
    public float yOffsetAspect;
}
