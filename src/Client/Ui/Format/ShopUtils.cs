namespace Vardholm.Client;

/// <summary>From the store's price to the price before a discount, in the store's currency.</summary>
public static class ShopUtils
{
    /// <summary>A price just below a round one: 4.99, 99, 990.</summary>
    public static string RoundUpPrice(float selectedPrice, float rate)
    {
        float price = Math.Abs(MathF.Round(selectedPrice));
        if ((int)price % 10 != 0)
            return (price - .01f).ToString();
        float below = price * rate;
        if (below > 1)
            below /= GetTheFirstNumber(below);
        return (price - below).ToString();
    }

    /// <summary>The leading digit with what follows it: 4990 gives 4.99.</summary>
    public static float GetTheFirstNumber(float number)
    {
        number = Math.Abs(number);
        while (number >= 10 && !float.IsInfinity(number))
            number /= 10;
        return number;
    }

    /// <param name="reduc">The share that is paid: .75 at 25 % off.</param>
    public static string RoundPrice(decimal price, float reduc)
    {
        float before = (float)price / reduc;
        before = before < 999 ? MathF.Ceiling(before) : MathF.Ceiling(before / 100) * 100;
        return RoundUpPrice(before, .01f);
    }

    /// <summary>Moves the currency sign at the front or the end of a store text onto another price.</summary>
    public static string SetDevise(string priceWthDevise, string priceToChange)
    {
        string result = "";
        for (int i = 0; i < priceWthDevise.Length; i++)
        {
            char sign = priceWthDevise[i];
            if (char.IsDigit(sign) || sign is '.' or ',')
                continue;
            if (i == 0)
                result = sign + priceToChange;
            else if (i == priceWthDevise.Length - 1)
                result = priceToChange + sign;
        }
        return result;
    }
}
