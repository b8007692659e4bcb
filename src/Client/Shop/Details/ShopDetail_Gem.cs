/*
 * Sells the one gem of the day. Its rarity sets the price, the picture of the ware and the league
 * shown among the facts. IsOver compares it with today's gem at each update of the panel, which
 * closes once another gem, or none, has taken its place. Receive shows the gem that the server
 * returns, not the one that was offered.
 */
namespace Vardholm.Client;

/// <summary>The gem of the day.</summary>
public sealed class ShopDetail_Gem(GemData gem) : ShopDetail(GameSettings.gemPricePerRarity[ShopGemItem.Rarity(gem)])
{
    /// <summary>
    /// The gem must have its gemSO: title, ware and facts all read from it without a check.
    /// </summary>
    public override string Title => Utils.Text(gem.gemSO!.keyName);
    public override VHRequestInfo Order => VHApi.BuyGem(gem.ToGemDataJSON());
    public override string Transaction => "gem";
    public override string Ware => Goods.Gem(gem.gemSO!.image, ShopGemItem.Rarity(gem));

    /// <summary>The server sells that of the day alone.</summary>
    public override bool IsOver => ShopGemItem.Today()?.id != gem.id;

    public override Widget Picture() => ShopGemItem.Picture(gem);

    public override IEnumerable<Widget> Facts()
    {
        // The rarity doubles as the index of the league, just as it picks the price from
        // gemPricePerRarity.
        var league = hub.seasonController.GetLeagueSO(ShopGemItem.Rarity(gem));
        return
        [
            new Row
            {
                Gap = 24,
                Children =
                [
                    new Icon(SkillDatabase.skillIcone[gem.gemSO!.skill], 116),
                    new Column
                    {
                        Grow = 1,
                        Children =
                        [
                            ShopParts.Line(SkillDatabase.Percent(gem.percent), Theme.Figure.At(64).In(Theme.Gain), 0),
                            ShopParts.Line(SkillDatabase.GetName(gem.gemSO.skill), Theme.Body.At(30), 0),
                        ],
                    },
                ],
            },
            new Rule(),
            Point("ring", Utils.Text("VH_SHOP_GEM_SOCKET")),
            Point(league.leagueIconSprite, $"{Utils.Text(league.nameTradKey)}. {Utils.Text("VH_SHOP_GEM_DAILY")}"),
            Point("clock", "", new Expiry(ShopGemItem.End, "VH_ENDSIN")),
        ];
    }

    public override RewardData? Receive(VHResponseInfo answer)
    {
        // The pattern asks for at least one gem. An answer with none, or an empty list, gives
        // null, and nothing is shown or tracked.
        if (answer.Read<RewardData>() is not { gems: [var first, ..] })
            return null;
        // Only the first gem is passed on, so anything else in the answer stays out of the reward
        // list and the books.
        var reward = new RewardData { gems = [first] };
        hub.rewardList.SetupRewardWithoutAnimation(reward);
        hub.vhTracking.Track(Tracker.All, "BUY_GEM");
        return reward;
    }
}
