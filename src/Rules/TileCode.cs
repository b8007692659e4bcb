namespace Vardholm.Rules;

/// <summary>Height and growth of a tile in one number: altitude x 1000 + prop id.</summary>
public static class TileCode
{
    /// <summary>Altitudes below this are water.</summary>
    public const int Shore = 4;
    public const int Land = 5,
        Foothill = 6;

    public static int Of(int altitude, int prop) => altitude * 1000 + prop;

    public static int Prop(int code) => code % 1000;

    public static int Altitude(int code) => (int)Math.Floor(code % 10000 / 1000.0);

    /// <summary>Shore and foothills stop an army; open water and peaks lie behind them.</summary>
    public static bool Blocks(int altitude) => altitude is Shore or Foothill;
}
