/*
 * Checks the rules of the inventory: what items and gems are worth, what is worn, what the weapon
 * master picks and what happens when the server refuses. Every test works on the bag of its own
 * TestStore, with skill values replaced by small round ones so that the expected numbers can be
 * worked out by hand. Items enter through Own, and bonuses are read either from the item itself or
 * from the bag's totals. Those totals are results of a calculation, so a test that changes worn
 * items or the hire directly has to call CalculatingLocalBonus or SetPreferedItems before reading
 * them.
 */
using Vardholm.Rules;

namespace Vardholm.Client.Tests;

public sealed class InventoryDataTests : IDisposable
{
    readonly TestStore store = new();
    readonly InventoryData bag;

    /// <summary>
    /// Sets the skill table before each test. Two percent for each skill level makes a bonus twice
    /// the level, while Cautious gives one and is the only one with a limit. Changing these values
    /// changes most expected numbers below.
    /// </summary>
    public InventoryDataTests()
    {
        GameSettings.skills = Enumerable.Range(1, 12).ToDictionary(id => id, id => new GameSettings.Skills { value = 2 });
        GameSettings.skills[Skills.Cautious] = new()
        {
            value = 1,
            max = 10,
            baseValue = 4,
        };
        bag = store.hub.inventoryData;
    }

    public void Dispose() => store.Dispose();

    /// <summary>
    /// Adds an item by its type, rarity and family and returns the one in the bag. For an item
    /// already owned that is the existing object with its copies increased, not a second entry.
    /// </summary>
    InventoryItemData Own(IType type, IRarity rarity, BType family = BType.Attack, int level = 1, int copies = 1) =>
        bag.AddItemInInventory(
            new()
            {
                id = Items.Id((int)type, (int)rarity, (int)family),
                level = level,
                experience = copies,
            }
        );

    [Fact]
    public void Every_item_and_gem_is_whole()
    {
        Assert.Equal(180, InventoryItemDabaBase.items.Count);
        Assert.All(
            InventoryItemDabaBase.items,
            item =>
            {
                Assert.True(Icons.Has(item._sprite), item._sprite);
                // Common items have one skill and each higher rarity one more, up to four, so
                // Mythical and Legendary both have four. Only numbers that have an icon in the
                // list are counted.
                Assert.Equal(Math.Min((int)item._rarity + 1, 4), item._bonuses.Distinct().Count(skill => SkillDatabase.skillIcone.Count > skill));
            }
        );
        // A gem built from skill and rarity must find its way back to the very same entry, which
        // fails if two entries share both values.
        Assert.All(SkillDatabase.gems, gem => Assert.Same(gem, new GemData(gem.skill, (int)gem.rarity, 1).gemSO));
        Assert.All(SkillDatabase.gems, gem => Assert.True(Utils.texts.Has(gem.keyName) && GemArt.Colour(gem.image).Mid != default));
    }

    /// <summary>
    /// The last skill gets the item's level and each one before it one more: Epic at level 2 gives
    /// 4, 3, 2. Legendary breaks the pattern with level plus 4 for all four.
    /// </summary>
    [Theory]
    [InlineData(IRarity.Common, 3, "3")]
    [InlineData(IRarity.Rare, 3, "4 3")]
    [InlineData(IRarity.Epic, 2, "4 3 2")]
    [InlineData(IRarity.Mythical, 1, "4 3 2 1")]
    [InlineData(IRarity.Legendary, 1, "5 5 5 5")]
    public void Rare_items_give_more_levels_to_more_skills(IRarity rarity, int level, string levels) =>
        Assert.Equal(levels, string.Join(' ', Own(IType.Weapon, rarity, level: level).GetBonus().Values.Select(percent => percent / 2)));

    [Fact]
    public void A_limit_holds_for_the_item_but_not_for_its_gems()
    {
        var amulet = Own(IType.Ring, IRarity.Epic, BType.Defense, 9); // leads with the limited skill
        // At level 9 the first of three skills reaches level 11, which would be 11 percent. The
        // item stops at 6, the max of 10 less the baseValue of 4.
        Assert.Equal(6, amulet.GetBonus()[Skills.Cautious]);
        bag.AddGemInInventory(new(Skills.Cautious, 1, 3) { item = amulet.id });
        bag.AddGemInInventory(new(Skills.Rusher, 1, 3) { item = amulet.id }); // not a skill of the item
        // The gem's 3 percent come on top of the limited 6.
        Assert.Equal(9, amulet.GetBonus()[Skills.Cautious]);
        Assert.DoesNotContain(Skills.Rusher, amulet.GetBonus().Keys);
    }

    [Fact]
    public void Copies_pay_for_levels_and_turn_to_dust()
    {
        var epic = Own(IType.Belt, IRarity.Epic, copies: 4);
        // Each copy is worth 3 dust: destroying all four gives 12, but only three are duplicates,
        // which makes 9.
        Assert.Equal((12, 9, 12), (epic.GetSkyDustToUpgrade(), epic.GetSkyDustFromDuplicate(), epic.GetSkyDustFromDestroy()));
        Assert.Same(epic, Own(IType.Belt, IRarity.Epic, copies: 3));
        // 4 and 3 copies make 7, enough for the next level, so no dust is needed any more.
        Assert.Equal((0, 7), (epic.GetSkyDustToUpgrade(), epic.experience));
        epic.LevelUp();
        // The level used up 5 of the 7 copies and leaves 2.
        Assert.Equal((2, 2, 25), (epic.level, epic.experience, InventoryItemData.GetNextLevelExperience(2)));
        epic.level = 3;
        // Fewer copies are left than at the beginning, yet the item yields 24 instead of 12,
        // because the level counts as well.
        Assert.Equal(24, epic.GetSkyDustFromDestroy());
    }

    /// <summary>
    /// The extra is added to the item's own weight: the last row has 24 from the item and 1000 on
    /// top. At the same level Legendary outweighs Mythical, 24 to 18.
    /// </summary>
    [Theory]
    [InlineData(IRarity.Common, 1, 0, 2)]
    [InlineData(IRarity.Rare, 3, 0, 9)]
    [InlineData(IRarity.Mythical, 2, 0, 18)]
    [InlineData(IRarity.Legendary, 2, 1000, 1024)]
    public void Items_are_weighed(IRarity rarity, int level, int extra, int weight) =>
        Assert.Equal(weight, InventoryData.GetItemWeight(Own(IType.Boots, rarity, level: level), extra));

    [Fact]
    public void Of_each_type_one_item_is_worn()
    {
        var (old, better) = (Own(IType.Helmet, IRarity.Common), Own(IType.Helmet, IRarity.Rare));
        var ring = Own(IType.Ring, IRarity.Common);
        bag.EquipItems([old, ring, better]);
        // Both helmets are in the list, and the later one pushes out the earlier, so the order of
        // the ids decides and not the rarity.
        Assert.Equal([ring, better], bag.equippedItems);
        bag.EquipItem(Items.Id(2, 0, 0)); // not owned
        Assert.Equal(2, bag.equippedItems.Count);
        // The family is compared only when the flag is true, so the default value plays no part
        // here. With the flag set and no Gold helmet owned, the result is -1.
        Assert.Equal(better.id, bag.GetBestItemOfType(IType.Helmet, false, default));
        Assert.Equal(-1, bag.GetBestItemOfType(IType.Helmet, true, BType.Gold));
    }

    [Fact]
    public void The_weapon_master_s_items_count_in_place_of_the_worn_ones()
    {
        bag.EquipItems([Own(IType.Weapon, IRarity.Legendary)]);
        var boots = Own(IType.Boots, IRarity.Rare); // speed first, then attack
        bag.CalculatingLocalBonus();
        // A Legendary weapon at level 1 gives skill level 5, at two percent each.
        Assert.Equal(10, bag.inventoryStats[Skills.Striker]);

        store.me.dateWeaponMaster = Utils.dateNow.AddDays(1);
        // The position in the list is the category: 1 is for speed and 2 for attack. The id in the
        // attack list belongs to no owned item and must be passed over without an error.
        store.me.preferedItemWeaponMaster =
        [
            [],
            [boots.id],
            [987654],
            [],
        ];
        bag.CalculatingLocalBonus();
        // Rare boots give speed at level 2, so 4 percent. Striker falls from 10 to 0 because the
        // worn weapon is ignored during the hire.
        Assert.Equal((4, 0), (bag.speedBonus, bag.inventoryStats[Skills.Striker]));
    }

    [Fact]
    public void A_weapon_master_who_comes_back_counts_at_once_and_broken_items_no_more()
    {
        var boots = Own(IType.Boots, IRarity.Rare);
        bag.EquipItems([boots]);
        // His choice is stored from an earlier hire while the boots are then taken off. Without a
        // current hire neither counts, so the bonus is 0.
        store.me.preferedItemWeaponMaster = [.. WeaponMaster.Categories.Select(category => bag.GetBestForBonuses(category.ChosenFor))];
        bag.EquipItems([]);
        bag.CalculatingLocalBonus();
        Assert.Equal(0, bag.speedBonus);
        store.me.dateWeaponMaster = Utils.dateNow.AddDays(1);
        // The lists are already filled, so the bonus must be there without waiting for a server
        // answer.
        store.test.Do(bag.SetPreferedItems);
        Assert.Equal(4, bag.speedBonus);

        bag.EquipItems([boots]);
        // Removing an item has to clear it from the worn ones and from every category, or its id
        // would live on in lists that are used later.
        bag.RemoveItems([boots.id]);
        Assert.Empty(bag.equippedItems);
        Assert.All(store.me.preferedItemWeaponMaster, Assert.Empty);
    }

    [Theory]
    [InlineData(200, true)]
    [InlineData(409, false)]
    public void A_new_weapon_master_chooses_the_best(int code, bool taken)
    {
        store.server.Answer("/player/advisor/weaponMaster/setPreferedItems/", "", code);
        var (sword, boots) = (Own(IType.Weapon, IRarity.Common), Own(IType.Boots, IRarity.Common));
        store.me.dateWeaponMaster = Utils.dateNow.AddDays(1);
        // Four empty lists mean that nothing has been chosen yet, which is what makes him choose
        // by himself.
        store.me.preferedItemWeaponMaster =
        [
            [],
            [],
            [],
            [],
        ];
        bag.SetPreferedItems();
        store.Settle();
        // The choice is kept only if the server takes it. After a 409 the lists are as empty as
        // before.
        Assert.Equal(taken ? [boots.id] : [], store.me.preferedItemWeaponMaster[1]);
        Assert.Equal(taken ? [sword.id] : [], store.me.preferedItemWeaponMaster[2]);
        // The text is compared exactly, spaces included. The category number comes from the
        // position in the list, and an empty list is still written out.
        Assert.Equal(
            """[{"cat":0, "value":[]},{"cat":1, "value":[7,8]}]""",
            InventoryData.FormatPreferedItems([
                [],
                [7, 8],
            ])
        );
    }

    [Fact]
    public void The_weapon_master_takes_up_every_better_item_except_where_the_player_has_arranged_it()
    {
        store.server.Answer("/player/advisor/weaponMaster/setPreferedItems/", "");
        store.me.dateWeaponMaster = Utils.dateNow.AddDays(1);
        // Gives items the way a reward does, then waits for the request that may follow from a
        // better choice.
        void Receive(params int[] items)
        {
            store.test.Do(() => store.hub.rewardList.SetupRewardWithoutAnimation(new() { items = items }));
            store.Settle();
        }

        store.hub.accounts = Task.FromResult("http://accounts");
        bag.SetPreferedItems(); // hired before the first item
        var (common, rare, epic) = (Items.Id(6, 0, 0), Items.Id(6, 1, 0), Items.Id(6, 2, 0));
        Receive(common);
        Assert.Equal((2, common), (bag.speedBonus, store.me.preferedItemWeaponMaster[1].Single()));
        Receive(rare);
        Assert.Equal((4, rare), (bag.speedBonus, store.me.preferedItemWeaponMaster[1].Single()));

        // The player puts the weaker boots in the speed list and leaves the rare ones for attack.
        // Only the first differs from the automatic choice.
        store.test.Do(() =>
            bag.SetMyPreferedItems([
                [],
                [common],
                [rare],
                [],
            ])
        );
        Receive(epic);
        // The epic boots are better for both, but the arranged speed list keeps its item while the
        // attack list moves on.
        Assert.Equal((common, epic), (store.me.preferedItemWeaponMaster[1].Single(), store.me.preferedItemWeaponMaster[2].Single()));
        Assert.Equal("1", store.test.Saved(PFUserData.ARRANGED_RACKS));

        // Once the arranged item is gone, its list is empty and is filled automatically again.
        bag.RemoveItems([common]);
        store.test.Do(bag.SetPreferedItems);
        store.Settle();
        Assert.Equal(epic, store.me.preferedItemWeaponMaster[1].Single());
    }

    /// <summary>
    /// Both weapons are equally rare and lead with different production skills, so nothing but the
    /// favour decides. Production is list 0, and the unchosen skill has to go back to 0.
    /// </summary>
    [Fact]
    public void What_the_player_favours_decides_what_is_worn_for_production()
    {
        store.server.Answer("/player/advisor/weaponMaster/setPreferedItems/", "");
        store.me.dateWeaponMaster = Utils.dateNow.AddDays(1);
        var (banner, staff) = (Own(IType.Weapon, IRarity.Rare, BType.Army), Own(IType.Weapon, IRarity.Rare, BType.Gold));
        foreach (bool army in (bool[])[false, true])
        {
            store.test.Do(() => bag.Favour(army));
            store.Settle();
            Assert.Equal([army ? banner.id : staff.id], store.me.preferedItemWeaponMaster[0]);
            Assert.Equal(army ? (4, 0) : (0, 4), (bag.inventoryStats[Skills.Recruiter], bag.inventoryStats[Skills.Prosperous]));
        }
    }

    /// <summary>
    /// The gem leaves the bag only when the server agrees, so free and set add up to 3 in each row.
    /// </summary>
    [Theory]
    [InlineData(200, 2, 1)]
    [InlineData(724, 3, 0)]
    [InlineData(409, 3, 0)]
    public void A_gem_is_in_the_item_or_in_the_bag_never_in_both(int code, int free, int set)
    {
        store.server.Answer("/player/inventory/equipGem", "", code);
        var ring = Own(IType.Ring, IRarity.Epic);
        for (int i = 0; i < 3; i++)
            bag.AddGemInInventory(new(3, 1, 1));
        // Stays null until the request has ended, so an unfinished call cannot pass for a refusal.
        bool? done = null;
        store.test.Do(async () => done = await bag.EquipGemOnItem(new(3, 1, 1), ring.id));
        store.Settle();
        Assert.Equal((set == 1, free, set), (done, bag.GetGemNumberOf(new(3, 1, 1)), ring.GetEquipedGem().Count));
        // Two equal gems left in the bag show as 1.
        Assert.Equal(set, store.hub.notifUI.GetNotification(Badges.UnusedGem)); // counted when something moved

        foreach (var gem in ring.GetEquipedGem())
            bag.UnequipGemFromItem(gem);
        // Taken out again, the gem joins the stack of its equals instead of starting a new one.
        Assert.Equal(3, Assert.Single(bag.gemInventory).Value);
    }

    [Fact]
    public void Two_gems_make_a_better_one()
    {
        for (int i = 0; i < 3; i++)
            bag.AddGemInInventory(new(3, 5, 2));
        bag.UpgradeGem(new(3, 5, 2));
        // Two of the three gems at level 2 become one at level 3, and one is left over. The new
        // stack follows the old one, which is why Last finds the better gem.
        Assert.Equal([(2, 1), (3, 1)], bag.gemInventory.Select(stack => (stack.Key.level, stack.Value)));
        var best = bag.gemInventory.Keys.Last();
        // 9 skill points at two percent each make 18 percent.
        Assert.Equal((9, 18, 280), (best.skillPoints, best.percent, best.skydustOnDisenchant));
        Assert.Equal(2, bag.CountUnusedGems());
    }
}
