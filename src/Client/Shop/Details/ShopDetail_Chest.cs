/*
 * Sells one or more boxes and shows what may be in them. The family of the offer picks the words,
 * the name in the books and the three item types, so it must lie between 0 and 2. After a purchase
 * Receive lists the reward, and because StaysOpen is true the panel shows the same offer again for
 * another go.
 */
namespace Vardholm.Client;

/// <summary>Boxes: what they hold, for certain and with luck.</summary>
public sealed class ShopDetail_Chest(BundleShopItem offer) : ShopDetail(offer.p)
{
    /// <summary>
    /// Both arrays are indexed by family and must keep the same order; Types counts on it too,
    /// giving family 1 the item types 3, 4 and 5.
    /// </summary>
    static readonly string[] holds = ["VH_HOLDS_ARMS", "VH_HOLDS_JEWELS", "VH_HOLDS_GEAR"],
        names = ["chest", "box", "lootCase"];

    /// <summary>Item types of each family of boxes.</summary>
    static int[] Types(int family) => [.. Enumerable.Range(family * 3, 3)];

    public override string Title => offer.CompletLocChestName;
    public override VHRequestInfo Order => VHApi.BuyLootBoxV2(offer.id);
    /// <summary>
    /// Family and id together tell the offers apart: family 1 with id 7 is written as "box7".
    /// </summary>
    public override string Transaction => names[offer.Family] + offer.id;
    public override string Ware => offer.Icon;
    public override bool StaysOpen => true;
    public override string Thanks => offer.IsGreat ? "hard_selling" : "selling";

    public override Widget Picture() =>
        new Niche(offer.Icon, Theme.Rarity[offer.IsGreat ? 4 : 1])
        {
            Share = offer.numberOfChest > 1 ? .64f : .88f,
            Count = offer.numberOfChest,
            Children = [ShopParts.Off(offer.sale)],
        };

    /// <summary>
    /// The rarities run from 1 to 4; rarity 0 gets no column. The number of unopened boxes is
    /// looked up by icon each time, and First throws if no HeldBox has the icon of this offer.
    /// </summary>
    public override IEnumerable<Widget> Facts() =>
        [
            ShopParts.Line(Utils.texts.Format(holds[offer.Family], offer.numberOfItem), Theme.Heading.At(36), 0),
            new Row { Gap = 14, Children = [.. Types(offer.Family).Select(type => new RewardTile(Items.Icon(Items.Id(type, 0, 0)), "", 78, 0))] },
            new Rule(),
            new Row { Gap = 16, Children = [.. Enumerable.Range(1, 4).Select(rarity => Rarity(rarity, offer.Certain(rarity)))] },
            ShopParts.Named("VH_HOLDS_ODDS", Theme.Small, 0, 2),
            ShopParts.Line(Utils.texts.Format("VH_SHOP_UNOPENED", Held), Theme.Strong, 0),
        ];

    /// <summary>What the player has not opened yet.</summary>
    int Held => HeldBox.All.First(box => box.Look.Icon == offer.Icon).Count;

    /// <summary>
    /// A rarity that isn't certain gets an empty last line instead of none, so all columns have the
    /// same four children.
    /// </summary>
    Column Rarity(int rarity, int certain) =>
        new()
        {
            Grow = 1,
            Width = 10,
            Gap = 2,
            Children =
            [
                new RewardTile(Items.Icon(Items.Id(Types(offer.Family)[0], rarity, 0)), "", 104, rarity),
                ShopParts.Named(
                    InventoryItemScriptableObject.IRarityID[rarity],
                    Theme.Body.In(Brush.Mix(Theme.Rarity[rarity].Mid, Theme.Rarity[rarity].Dark, .4f))
                ),
                ShopParts.Line(ShopItemProba.Of(rarity), Theme.Figure),
                ShopParts.Line(certain > 0 ? Utils.texts.Format("VH_HOLDS_CERTAIN", certain) : "", Theme.Strong.At(26).In(Theme.Gain)),
            ],
        };

    public override RewardData? Receive(VHResponseInfo answer)
    {
        if (answer.Read<RewardData>() is not { } reward)
            return null;
        hub.rewardList.SetupRewardWithoutAnimation(reward);
        hub.achievementManager.SetAchievement("BUY_1LB", 1);
        // Packs two numbers into one: 3 boxes of type 2 give 203. They can be read apart only
        // while an offer holds fewer than 100 boxes.
        hub.vhTracking.Track(Tracker.Build(false, true, false, false), "FIRST_CHEST", offer.numberOfChest + 100 * offer.typeOfChest);
        // Families 0 and 1 get an event of their own, such as BUY_CHEST5 for id 5; family 2 gets
        // none here.
        if (offer.Family < 2)
            hub.vhTracking.Track(Tracker.All, $"BUY_{names[offer.Family].ToUpperInvariant()}{offer.id}");
        return reward;
    }
}
