namespace Vardholm.Client;

/// <summary>Prices and bonus of one kind of templar.</summary>
public sealed class TemplarSetting
{
    public int saP;
    public int sdP;

    /// <summary>Growth of the prices per level.</summary>
    public float mP;

    /// <summary>Bonus per level.</summary>
    public float mB;

    public static Dictionary<int, TemplarSetting> GetBaseSetting()
    {
        return new()
        {
            [2] = Of(.5f),
            [3] = Of(.25f),
            [4] = Of(1),
            [9] = Of(.5f),
            [10] = Of(.25f),
        };

        static TemplarSetting Of(float bonus) =>
            new()
            {
                saP = 1000,
                sdP = 100,
                mP = 1.3f,
                mB = bonus,
            };
    }
}
