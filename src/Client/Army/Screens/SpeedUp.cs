namespace Vardholm.Client;

/// <summary>The rules for marches between own cities that go faster for a voucher, for sapphires, or for an advert.</summary>
public static class SpeedUp
{
    /// <summary>Seconds to go below which it is too late.</summary>
    public static int Threshold => me.iap ? GameSettings.accelDelayFilter : GameSettings.accelDelayFilterFreePlayer;

    public static bool IsPossible(PvpMovementData march) => march.isInternal && !march.isAccel && !IsTooLate(march);

    public static bool IsTooLate(PvpMovementData march) => (WireDate.Read(march.toDate) - Utils.dateNow).TotalSeconds <= Threshold;

    /// <summary>The server knows all armies of a regroup by one id.</summary>
    public static string IdOf(PvpMovementData march) => march.isRegroup ? march.realId : march._id;

    /// <summary>Sapphires for so many marches, vouchers first.</summary>
    public static int Price(int marches) => Math.Max(0, marches - me.freeSpeedUp) * GameSettings.accelCost;

    /// <summary>At least one march.</summary>
    public static bool CanPay => me.freeSpeedUp > 0 || Utils.CanIBuy(GameSettings.accelCost);

    /// <summary>Who has neither bought anything nor holds a voucher watches an advert instead, as long as the server pays for one.</summary>
    public static bool TakesAdvert => !me.iap && me.freeSpeedUp == 0 && hub.adverts.Ready && me.advertSpeedUps < GameSettings.speedUpAdsPerDay;

    /// <summary>The price on a button: vouchers, sapphires, or both.</summary>
    public static string PriceText(int marches)
    {
        int vouchers = Math.Min(marches, me.freeSpeedUp);
        var (first, rest) = ($"{vouchers} <sprite=speed-up>", SpriteFormat.Price(Price(marches)));
        return vouchers == 0 ? rest
            : vouchers == marches ? first
            : $"{first}  +  {rest}";
    }
}
