namespace Vardholm.Client;

/// <summary>Amounts followed by the icon of their currency: the number of the icon among the sprites of the label.</summary>
public static class SpriteFormat
{
    public static string Saphirs(long number, int spriteId) => With(NumberFormat.Saphirs(number), spriteId);

    public static string Saphirs(double number, int spriteId) => With(NumberFormat.Saphirs(number), spriteId);

    public static string Skydust(double number, int spriteId) => With(NumberFormat.Skydust(number), spriteId);

    public static string Prestige(double number, int spriteId) => With(NumberFormat.Prestige(number), spriteId);

    public static string Supplies(long number, int spriteId) => With(NumberFormat.Supplies(number), spriteId);

    /// <summary>What stands on a button: how often it is still free, else the sapphires.</summary>
    public static string Price(long sapphires, int free = 0) =>
        free > 0 ? $"{Utils.Text("VH_FREE")} ({free})" : $"{NumberFormat.Saphirs(sapphires)} <sprite=sapphire>";

    static string With(string amount, int spriteId) => $"{amount} <sprite={spriteId}>";
}
