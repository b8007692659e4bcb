using System.Globalization;

namespace Vardholm.Client;

/// <summary>The form in which a developer puts a reward together: a number for each thing, and draws of random items and gems.</summary>
public sealed class RewardForm
{
    const string Nothing = "0";
    static readonly string[] rarities = ["Random", .. Enum.GetNames<IRarity>()];

    /// <summary>The skill of a gem, by its number.</summary>
    static readonly string[] skills =
    [
        "Random",
        "KNIGHT X",
        "RECRUITER",
        "STRIKER",
        "RUSHER",
        "HUNTER X",
        "SCAVENGER",
        "CAUTIOUS",
        "SALVAGER",
        "PROSPEROUS",
        "GUARDIAN",
        "FEARLESS",
        "BRAVE",
        "SAVIOR",
        "RECLAIMER",
    ];

    /// <summary>More is what one click on the plus adds.</summary>
    static readonly (string Name, string Label, int More, Action<RewardData, int> Put)[] numbers =
    [
        ("saphirIF", "Sapphires", 1000, (reward, n) => reward.saphirs = n),
        ("goldIF", "Gold", 1000, (reward, n) => reward.gold = n),
        ("skyDustIF", "Skydust", 1000, (reward, n) => reward.sd = n),
        ("suppliesIF", "Supplies", 1000, (reward, n) => reward.supplies = n),
        ("xpIF", "Experience", 1000, (reward, n) => reward.xp = n),
        ("skillPointIF", "Skill points", 10, (reward, n) => reward.skillPoint = n),
        ("chestIF", "Chests", 10, (reward, n) => reward.chest = n),
        ("bigChestIF", "Great chests", 10, (reward, n) => reward.bigChest = n),
        ("boxIF", "Jewel boxes", 10, (reward, n) => reward.box = n),
        ("bigBoxIF", "Great boxes", 10, (reward, n) => reward.bigBox = n),
        ("lootCaseIF", "Loot cases", 10, (reward, n) => reward.lootCase = n),
        ("bigLootCaseIF", "Great cases", 10, (reward, n) => reward.bigLootCase = n),
        ("flakeIF", "Flakes", 10, (reward, n) => reward.curr["flake"] = n),
        ("heartIF", "Hearts", 10, (reward, n) => reward.curr["heart"] = n),
        ("eggIF", "Eggs", 10, (reward, n) => reward.curr["egg"] = n),
        ("skillFreeResetIF", "Skill resets", 10, (reward, n) => reward.sTfr = n),
        ("freeFreshStartIF", "Fresh starts", 10, (reward, n) => reward.pfr = n),
        ("freeSpeedUpIF", "Speed-ups", 10, (reward, n) => reward.fAcc = n),
        ("playerRenameIF", "Own renames", 10, (reward, n) => reward.fPR = n),
        ("cityRenameIF", "City renames", 10, (reward, n) => reward.fCR = n),
        ("clanRenameIF", "Clan renames", 10, (reward, n) => reward.fClR = n),
        ("moveMainCityIF", "City moves", 10, (reward, n) => reward.fMmC = n),
        ("wmDayIF", "Master days", 10, (reward, n) => reward.wmDay = n),
        ("coDayIF", "Commander days", 10, (reward, n) => reward.coDay = n),
        ("waDayIF", "Watcher days", 10, (reward, n) => reward.waDay = n),
        ("reDayIF", "Harvester days", 10, (reward, n) => reward.reDay = n),
        ("expeditionStartIF", "Expeditions", 10, (reward, n) => reward.fExStart = n),
        ("expeditionAccIF", "Exp. hurries", 10, (reward, n) => reward.fExAcc = n),
        ("expeditionRerollIF", "Exp. rerolls", 10, (reward, n) => reward.fExReroll = n),
        ("expeditionRezIF", "Exp. revivals", 10, (reward, n) => reward.fExRes = n),
    ];

    readonly Field[] inputs = [.. numbers.Select(number => Number(number.Name))];
    readonly Field itemIF = Number("itemIF"),
        gemIF = Number("gemIF");
    readonly Choice itemTypeDp = Pick("itemTypeDp", ["Random", .. Enum.GetNames<IType>()]),
        itemRarityDp = Pick("itemRarityDp", rarities),
        gemSkillDp = Pick("gemSkillDp", skills),
        gemRarityDp = Pick("gemRarityDp", rarities),
        skinDp = Pick("skinDp", ["None"]);

    IEnumerable<Field> AllInputs => [.. inputs, itemIF, gemIF];

    /// <summary>Something changed: whether there is anything to give.</summary>
    public Action<bool>? Changed { get; set; }

    public Widget Layout()
    {
        foreach (var input in AllInputs)
            input.Changed = _ => Changed?.Invoke(AllInputs.Any(field => field.Text is not (Nothing or "")));
        skinDp.Changed = _ => Changed?.Invoke(true);
        return new Column
        {
            Gap = 10,
            Children =
            [
                .. numbers
                    .Zip(inputs, (number, input) => DevPanel.Named(number.Label, Line([input, Adder(input, number.More)])))
                    .Chunk(8)
                    .Select(Line),
                Line([
                    DevPanel.Named("Items", itemIF),
                    DevPanel.Named("of type", itemTypeDp),
                    DevPanel.Named("of rarity", itemRarityDp),
                    DevPanel.Named("City look", skinDp),
                ]),
                Line([DevPanel.Named("Gems", gemIF), DevPanel.Named("of skill", gemSkillDp), DevPanel.Named("of rarity", gemRarityDp)]),
            ],
        };
    }

    /// <summary>The city looks are known once the game is loaded.</summary>
    public void SetSkins(IEnumerable<string> names) => skinDp.Options = ["None", .. names];

    public void Clear()
    {
        foreach (var input in AllInputs)
            input.Text = Nothing;
        Changed?.Invoke(false);
    }

    /// <summary>None when a field holds no number; an empty record when there is nothing to give.</summary>
    public RewardData? Read()
    {
        var reward = new RewardData { itemKind = new int[5] };
        foreach (var (number, input) in numbers.Zip(inputs))
            if (DevPanel.Read(input) is { } amount)
                number.Put(reward, amount);
            else
                return null;
        if (DevPanel.Read(itemIF) is not (>= 0 and var items) || DevPanel.Read(gemIF) is not (>= 0 and var gems))
            return null;
        reward.items = [.. Enumerable.Range(0, items).Select(_ => Item())];
        reward.gems = [.. Enumerable.Range(0, gems).Select(_ => Gem())];
        if (skinDp.Index > 0)
            reward.skin = new() { city = [skinDp.Index - 1] };
        return reward;
    }

    int Item()
    {
        const int Variants = 4;
        int type = itemTypeDp.Index > 0 ? itemTypeDp.Index - 1 : Random.Shared.Next((int)IType.Helmet),
            rarity = Rarity(itemRarityDp);
        return type * 1000 + rarity * Variants + Random.Shared.Next(Variants);
    }

    GemDataJson Gem()
    {
        int skill = gemSkillDp.Index;
        if (skill == 0)
            do skill = Random.Shared.Next(Skills.Recruiter, Skills.Reclaimer);
            while (skill == Skills.Hunter);
        return new()
        {
            l = 1,
            r = Rarity(gemRarityDp),
            b = skill,
        };
    }

    static int Rarity(Choice chosen) => chosen.Index > 0 ? chosen.Index - 1 : Random.Shared.Next(rarities.Length - 1);

    static Field Number(string name) =>
        new()
        {
            Name = name,
            Text = Nothing,
            Limit = 9,
            Height = 56,
        };

    static IconButton Adder(Field input, int value) =>
        new("plus", 32)
        {
            Clicked = () =>
            {
                input.Text = $"{(DevPanel.Read(input) ?? 0) + value}";
                input.Changed?.Invoke(input.Text);
            },
        };

    static Choice Pick(string name, string[] options) =>
        new()
        {
            Name = name,
            Height = 56,
            Options = options,
            Grow = 1,
        };

    static Row Line(Widget[] parts) => new() { Gap = 14, Children = parts };
}
