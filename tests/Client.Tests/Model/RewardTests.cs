/*
 * Follows a reward from its JSON: AgregateReward adds several up, GetRewardDict shows one as cards
 * and ProcessRewardData grants it. The last does two things in one call: it changes the player,
 * the home city and the badges, and it returns the steps of the reveal. Shown joins cards or steps
 * into one line of text, so their order is checked as well. The chest test stands apart and checks
 * how opened items are grouped by rarity and split into pages.
 */
using System.Reflection;

namespace Vardholm.Client.Tests;

public sealed class RewardTests : IDisposable
{
    readonly TestStore test = new();
    MyPlayerData me => test.me;

    public void Dispose() => test.Dispose();

    static RewardData Reward(string json) => Json.Read<RewardData>(json);

    static string Shown<T>(IEnumerable<(string Key, T Value)> pairs) => string.Join(' ', pairs.Select(pair => $"{pair.Key}:{pair.Value}"));

    /// <summary>
    /// Without its two lists a reward does not pass as empty. A currency of 0 is no content, but -1
    /// counts as some; tpGua, p and noAds do not count.
    /// </summary>
    [Theory]
    [InlineData("""{}""", false)]
    [InlineData("""{"items":[],"gems":[]}""", true)]
    [InlineData("""{"items":[],"gems":[],"tpGua":1,"p":2,"noAds":1}""", true)]
    [InlineData("""{"items":[],"gems":[],"fMS":1}""", false)]
    [InlineData("""{"items":[],"gems":[],"curr":{"egg":0}}""", true)]
    [InlineData("""{"items":[],"gems":[],"curr":{"egg":-1}}""", false)]
    [InlineData("""{"items":[],"gems":[],"itemKind":[0,0,1]}""", true)]
    [InlineData("""{"items":[],"gems":[],"itemKind":[0,0,1,0,0]}""", false)]
    [InlineData("""{"items":[],"gems":[],"skin":{}}""", false)]
    [InlineData("""{"items":[],"gems":[],"itemRand":[{"n":0,"r":[2]}]}""", true)]
    [InlineData("""{"items":[],"gems":[],"itemRand":[{"n":1,"r":[2]}]}""", false)]
    public void An_empty_reward_cannot_be_claimed(string reward, bool empty) => Assert.Equal(empty, Reward(reward).IsEmpty());

    /// <summary>5 March 2024 is the 65th day of its year.</summary>
    [Theory]
    [InlineData("""{"saphir":10,"saphirs":5}""", "saphir:5")]
    [InlineData("""{"chest":1,"gold":2.5,"p":3}""", "prestige:3 gold:2.5 chest:1")]
    [InlineData("""{"skin":{"city":[3,7]}}""", "cityskin:3 cityskin:7")]
    [InlineData("""{"items":[7,12345],"itemPerDay":[1,2,3]}""", "item0007:1 item12345:1 item0003:1")]
    [InlineData("""{"curr":{"heart":0,"egg":2}}""", "egg:2")]
    [InlineData(
        """{"gem":2,"gemByType":[4],"gems":[{"l":1,"r":2,"b":3}],"gemByRarity":[{"n":2,"r":1}]}""",
        "silverRandomGem:2 gem401:1 GemNeutral1:2 gem302:1"
    )]
    [InlineData("""{"itemKind":[0,2,0,0,1],"jewelKind":[1,1]}""", "rareItem:2 legendaryItem:1")]
    [InlineData(
        """{"itemRand":[{"n":2,"r":[1]},{"n":1,"r":[1],"s":[4,5,6],"t":[0]},{"n":0,"r":[2]},{"n":1,"r":[]}]}""",
        "rareItem:2 rareJewelAttack:1 Item:1"
    )]
    public void ARewardIsShownAsCards(string reward, string cards)
    {
        test.hub.NetworkSettings.InfoServer = new() { league_index = 1 };
        // The item of the day is entry 65 mod 3 = 2, counted from zero, which is item 3. Where
        // saphir and saphirs are both given, saphirs wins. In gem302 the 3 comes from b and the 2
        // from r. The cards have an order of their own, not that of the JSON, and amounts of zero
        // get no card.
        Assert.Equal(cards, Shown(Reward(reward).GetRewardDict()));
    }

    [Fact]
    public void Rewards_add_up()
    {
        var sum = RewardData.AgregateReward([
            Reward("""{"chest":1,"curr":{"egg":1},"items":[1],"skin":{"city":[1]},"gems":[{"l":1,"r":2,"b":3}]}"""),
            Reward("""{"chest":2,"xp":3,"curr":{"egg":2,"sun":1},"skin":{"city":[4]},"gems":[{"l":1,"r":2,"b":5}]}"""),
        ]);
        // Amounts are added, currencies by name (egg 1+2 = 3), while items, gems and skins of both
        // rewards are listed side by side.
        Assert.Equal("chest:3 egg:3 sun:1 cityskin:1 cityskin:4 item0001:1 gem302:1 gem502:1", Shown(sum.GetRewardDict()));
        Assert.Equal((3, "LevelUp", -1), (sum.xp, sum.type, sum.leagueIndex));
    }

    /// <summary>The server names with each grant the end of the whole hire, in any order.</summary>
    [Fact]
    public void Several_hires_of_an_advisor_end_with_the_longest()
    {
        string[] grants = ["""{"coD":"2024-03-15T12:00:00Z","coDay":3}""", """{"coD":"2024-03-12T12:00:00Z","coDay":7}""", """{"coD":null}"""];
        // The latest end comes first here, so neither the earlier date after it nor the null may
        // replace it.
        RewardData.AgregateReward(grants.Select(Reward)).ProcessRewardData();
        Assert.Equal(TestScene.Start.AddDays(10), me.dateCommander);
    }

    /// <summary>
    /// A hire is shown with its days from now: 5 to 15 March gives WM:10. An unreadable date and
    /// the item id 123456 give no step. A leagueIndex of 0 does give one, so zero is a real league
    /// there and not a missing value.
    /// </summary>
    [Theory]
    [InlineData("""{"saphir":30}""", "SmallSapphir:30")]
    [InlineData("""{"saphirs":50}""", "Sapphir:50")]
    [InlineData("""{"supplies":10}""", "")]
    [InlineData("""{"fRG":1,"fMS":1}""", "")]
    [InlineData("""{"wmD":"2024-03-15T12:00:00Z","reD":"soon"}""", "WM:10")]
    [InlineData("""{"p":5,"leagueIndex":0,"clan":true,"noAds":1}""", "NoAds: Prestige:5 TriggerLeagueReward:0 Clan:")]
    [InlineData("""{"tpGua":1,"skin":{"city":[4]},"gems":[{"l":1,"r":2,"b":3}],"items":[8,123456]}""", "Gem:302 Item:8 CitySkin:4 TemplarGuardian:1")]
    public void Each_grant_is_a_step_of_the_reveal(string reward, string steps) => Assert.Equal(steps, Shown(Reward(reward).ProcessRewardData()));

    [Fact]
    public void A_grant_reaches_the_player_its_city_and_the_badges()
    {
        (me.skillPoint, me.dateWeaponMaster) = (2, TestScene.Start.AddDays(3));
        Reward("""{"gold":5,"army":7,"chest":1,"box":1,"skillPoint":3,"tpGua":1,"wmD":"unknown","curr":{"egg":2}}""").ProcessRewardData();
        Assert.Equal((5, 7, 1, 1), (me.gold, test.store.GetCity(TestStore.Home)!.armyAmount, me.weaponChest, me.jewelBox));
        // One chest and one box make 2 on the loot badge; the 3 skill points are added to the 2
        // already held.
        Assert.Equal((2, 5), (test.hub.notifUI.GetNotification(Badges.LootBox), test.hub.notifUI.GetNotification(Badges.SkillPoints)));
        // The unreadable wmD leaves the date of the running hire as it was.
        Assert.Equal((1, 2, TestScene.Start.AddDays(3)), (me.templar[Skills.Guardian], me.GetLiveOpsCurrency("egg"), me.dateWeaponMaster));
    }

    [Fact]
    public void No_member_can_spoil_a_grant()
    {
        // Instance fields only, as static ones are not read from JSON. Nothing is asserted: the
        // test fails when one of the calls throws.
        foreach (var member in typeof(RewardData).GetFields(BindingFlags.Public | BindingFlags.Instance))
        foreach (var value in (string[])["null", "-5", "\"x\"", "[]", "[null,-1]", "{}", "{\"city\":5,\"a\":null}"])
        {
            var reward = Reward($$"""{"{{member.Name}}":{{value}}}""");
            reward.ProcessRewardData();
            reward.GetRewardDict();
            reward.IsEmpty();
        }
    }

    [Fact]
    public void Opened_items_are_turned_page_by_page()
    {
        int common = Items.Id(0, 0, 0),
            rare = Items.Id(1, 1, 0),
            other = Items.Id(2, 1, 0);
        var chest = new LegendaryChestData(new() { items = [rare, common, rare, other, -1, 123456] });
        // Entry i counts the items of rarity i, repeated ones included: rare twice and other once
        // make 3. The ids -1 and 123456 are not counted.
        Assert.Equal([1, 3, 0, 0, 0], chest.GetSummary());
        Assert.Equal([(rare, 2), (other, 1)], chest.GetItemsRarity(1));
        Assert.Equal((2, 0), (chest.GetNumberOfPagesForRarity(1, 1), chest.GetNumberOfPagesForRarity(3, 6)));
        // Pages count from zero, so with one entry to a page, page 1 holds the second entry.
        Assert.Equal([(other, 1)], chest.GetItemRarityPage(1, 1, 1));
        // Contains returns a number and not a bool: -1 means missing, and 0 is a hit.
        Assert.Equal((0, -1), (chest.Contains(common), chest.Contains(99)));
    }

    [Fact]
    public void What_the_player_holds_is_shown_like_a_reward()
    {
        me.jewelBox = 3;
        Assert.Equal("box:3", Shown(RewardData.GetConsoReward(me).GetRewardDict()));
    }
}
