namespace Vardholm.Client;

/// <summary>
/// What the weapon master puts on for each task. He chooses anew whenever the items or their worth have changed, save in racks that the
/// player has arranged. An emptied rack is his again.
/// </summary>
partial class InventoryData
{
    /// <summary>Preference, and note of the account.</summary>
    const string PreferedProdItemCategory = "PreferedProdItemCategory",
        Army = "Army",
        Gold = "Gold";

    bool isChoosing;

    public static bool FavoursArmy => hub.preferences.Text(PreferedProdItemCategory, Army) == Army;

    /// <summary>The numbers of the racks that the player has arranged, one digit each.</summary>
    static string Arranged
    {
        get => hub.gameInfo.pFUserData.arrangedRacks;
        set
        {
            if (value == Arranged)
                return;
            hub.gameInfo.pFUserData.arrangedRacks = value;
            hub.playfabService.SetUserData(new() { [PFUserData.ARRANGED_RACKS] = value });
        }
    }

    /// <summary>Whoever says what matters in production leaves that rack to him.</summary>
    public void Favour(bool army)
    {
        hub.preferences.Set(PreferedProdItemCategory, army ? Army : Gold);
        Arranged = Arranged.Replace("0", "");
        SetPreferedItems();
    }

    /// <summary>Tells the account what matters to the player.</summary>
    public static void SavePref() => hub.playfabService.SetUserData(new() { [PreferedProdItemCategory] = FavoursArmy ? Army : Gold });

    /// <summary>The best items for a task, without those that only help elsewhere. What the player favours counts double.</summary>
    public List<int> GetBestForCategory(int category)
    {
        var (chosenFor, counts) = WeaponMaster.Categories[category];
        int favoured = FavoursArmy ? Skills.Recruiter : Skills.Prosperous;
        return
        [
            .. GetBestForBonuses(counts.Contains(favoured) ? [.. chosenFor, favoured] : chosenFor)
                .Where(id => Items.Bonuses(id).Intersect(counts).Any()),
        ];
    }

    /// <summary>
    /// To be called when he comes or the items change. What he has chosen before counts at once; then he chooses anew, and the server is told
    /// until it knows. What it refuses is not sent again before something changes.
    /// </summary>
    public async void SetPreferedItems()
    {
        CalculatingLocalBonus();
        if (isChoosing)
            return;
        isChoosing = true;
        List<List<int>> tried = [];
        while (
            me.IsWeaponMasterOn && Racks() is var racks && AreItemsDifferents(racks, me.preferedItemWeaponMaster) && AreItemsDifferents(racks, tried)
        )
        {
            tried = racks;
            var answer = await hub.httpService.SendOrder(VHApi.SetPreferedItems(FormatPreferedItems(racks)));
            if (answer?.Granted != true)
                continue;
            me.preferedItemWeaponMaster = racks;
            CalculatingLocalBonus();
        }
        isChoosing = false;
    }

    /// <summary>Takes over what the player has arranged and the server has accepted.</summary>
    public void SetMyPreferedItems(List<List<int>> preferedItems)
    {
        var changed = Enumerable
            .Range(0, preferedItems.Count)
            .Where(rack => !preferedItems[rack].ToHashSet().SetEquals(me.preferedItemWeaponMaster[rack]));
        foreach (int rack in changed)
            Arranged = Arranged.Replace($"{rack}", "") + (preferedItems[rack].ToHashSet().SetEquals(GetBestForCategory(rack)) ? "" : rack);
        me.preferedItemWeaponMaster = preferedItems;
        SetPreferedItems();
    }

    List<List<int>> Racks() =>
        [
            .. me.preferedItemWeaponMaster.Select(
                (ids, rack) =>
                    Arranged.Contains($"{rack}") && ids.FindAll(id => inventory.Exists(item => item.id == id)) is { Count: > 0 } arranged
                        ? arranged
                        : GetBestForCategory(rack)
            ),
        ];

    static bool AreItemsDifferents(List<List<int>> a, List<List<int>> b) =>
        a.Count != b.Count || a.Zip(b).Any(racks => !racks.First.ToHashSet().SetEquals(racks.Second));

    public static string FormatPreferedItems(List<List<int>> items) =>
        $"[{string.Join(',', items.Select((ids, category) => $$"""{"cat":{{category}}, "value":[{{string.Join(',', ids)}}]}"""))}]";
}
