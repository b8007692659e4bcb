/*
 * Sells a look for the player's cities and, once it is owned, lets the player put it on. IsOwned
 * decides which of the two a click does: ShopDetailPanel buys while it is false and calls Use when
 * it is true. The panel stays open after the purchase, so the same offer can then be worn.
 */
namespace Vardholm.Client;

/// <summary>A look for all cities of the player.</summary>
public sealed class ShopDetail_City(CitySkinSO skin, int price) : ShopDetail(price)
{
    /// <summary>
    /// In rising order: Facts draws one small picture for each level, and Picture takes the last,
    /// 100, for the large one.
    /// </summary>
    static readonly int[] stages = [50, 75, 100];

    public override string Title => Utils.Text("VH_CITYSKINS");
    public override VHRequestInfo Order => VHApi.BuyCitySkin(skin.id);
    public override string Transaction => "citySkin";
    public override bool IsOwned => me.OwnCitySkin(skin.id);
    public override bool StaysOpen => true;
    public override string UseKey => IsWorn ? "VH_SKINS_EQUIPPED" : "VH_SKINS_EQUIP";
    /// <summary>
    /// Null while the look is worn already, which makes the panel's click do nothing.
    /// </summary>
    public override Func<Task>? Use => IsWorn ? null : () => CustoCityPanel.Wear(skin.id);
    bool IsWorn => me.citySkinFamily == skin.id;

    public override Widget Picture() => ItemShopCitySkinScript.Picture(skin, stages[^1]);

    public override IEnumerable<Widget> Facts() =>
        [
            ShopParts.Line(skin.skinName, Theme.Heading.At(40), 0),
            ShopParts.Named("VH_SHOP_SKIN_DETAIL", Theme.Body.At(30), 0, 2),
            new Rule(),
            ShopParts.Named("VH_SHOP_SKIN_GROWS", Theme.Small, 0),
            new Row { Gap = 18, Children = [.. stages.Select(Grown)] },
        ];

    Column Grown(int level)
    {
        // The shared picture is made for the large view, so its growth is switched off and its
        // height fixed before it goes into the small column.
        var picture = ItemShopCitySkinScript.Picture(skin, level);
        (picture.Grow, picture.Height) = (0, 168);
        return new()
        {
            Grow = 1,
            Width = 10,
            Gap = 8,
            Children = [picture, ShopParts.Line(Utils.texts.Format("VH_SHOP_LEVEL", level), Theme.Strong)],
        };
    }

    public override RewardData? Receive(VHResponseInfo answer)
    {
        if (answer.Read<RewardData>() is not { } reward)
            return null;
        hub.rewardList.SetupReward(reward);
        return reward;
    }
}
