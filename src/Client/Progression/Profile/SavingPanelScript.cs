namespace Vardholm.Client;

/// <summary>Saves what the player changed about himself: asks where it matters, sends, and takes the change over when the server has it.</summary>
public sealed class SavingPanelScript : Component
{
    public SkillTreePanel? skillTreePanel;
    bool isAskingForSkills;

    // The editors close, and so save, while the profile is being hidden.
    protected override void OnSetUp()
    {
        UIEventManager.StartListening(Events.SaveInventory, json => Run(() => SavingInventory(json)), Life);
        UIEventManager.StartListening(Events.SaveSkills, SaveSkills, Life);
        UIEventManager.StartListening(Events.SaveCustoAvatar, json => SaveCusto(json, "TUT_AVA", "updateAvatar"), Life);
        UIEventManager.StartListening(Events.SaveCustoEtendard, json => SaveCusto(json, "TUT_ETE", "updateEtendard"), Life);
    }

    /// <param name="json">What to wear, and after it what the weapon master prefers in each category.</param>
    async Task SavingInventory(string json)
    {
        var lists = Json.Read<List<List<InventoryItemData?>>>(json).ConvertAll(list => list.OfType<InventoryItemData>().ToList());
        var preferred = lists.Skip(1).Select(list => list.ConvertAll(item => item.id)).ToList();
        bool isPreference = me.IsWeaponMasterOn;
        foreach (var item in isPreference ? lists.Skip(1).SelectMany(list => list) : lists[0])
            Utils.SetItemsAchievement(Items.Rarity(item.id));
        hub.vhTracking.Track(Tracker.All, "CHANGE_EQUIP");
        var order = isPreference
            ? VHApi.SetPreferedItems(InventoryData.FormatPreferedItems(preferred))
            : VHApi.EquipItemsByItemsIds(me._id, [.. lists[0].Select(item => item.id)]);
        if (await Send(order) != null)
        {
            if (isPreference)
                hub.inventoryData.SetMyPreferedItems(preferred);
            else
                hub.inventoryData.EquipItems(lists[0]);
            hub.vhTracking.SendDDNATracking(isPreference ? "updateWeaponMaster" : "updateInventory");
        }
        hub.inventoryData.CalculatingLocalBonus();
    }

    /// <summary>
    /// Closing the screen under the question asks no second time: the points would be spent twice. A fault may have taken the question's place.
    /// </summary>
    void SaveSkills(string json)
    {
        if (isAskingForSkills && hub.popup.PopupIsActive)
            return;
        isAskingForSkills = true;
        Ask("VH_GAME_SAV_SKILLSMSG", () => Answer(true), () => Answer(false));

        void Answer(bool save)
        {
            isAskingForSkills = false;
            if (!save)
                NotSavingSkills();
            else if (hub.gameInfo.IsInOnboardingTutorial)
                AddTutorialFakeSkill(json);
            else
                Run(() => SavingSkills(json));
        }
    }

    /// <summary>The tree keeps its pending points.</summary>
    static void NotSavingSkills() => hub.notifUI.SetNotification(Badges.SkillPoints, me.skillPoint);

    /// <summary>The onboarding sends it at its end.</summary>
    static void AddTutorialFakeSkill(string json)
    {
        hub.tutorialController.currentFakeSkillChoise = json;
        me.skillPoint--;
        hub.notifUI.SetNotification(Badges.SkillPoints, me.skillPoint);
    }

    async Task SavingSkills(string json)
    {
        hub.vhTracking.Track(Tracker.All, "CHANGE_SKILL");
        var added = Json.Read<Dictionary<int, int>>(json);
        if (await Send(Learn(added)) != null)
        {
            hub.achievementManager.SetAchievement("SKP_1", 1);
            foreach (var (skill, more) in added)
                me.skillTree[skill] = me.skillTree.GetValueOrDefault(skill) + more;
            me.skillPoint -= added.Values.Sum();
            hub.vhTracking.SendDDNATracking("updateSkill");
        }
        hub.notifUI.SetNotification(Badges.SkillPoints, me.skillPoint);
        skillTreePanel?.Initialize();
    }

    /// <param name="added">Levels by skill.</param>
    public static VHRequestInfo Learn(Dictionary<int, int> added)
    {
        var levels = added.Select(skill => new Dictionary<string, int> { ["k"] = skill.Key, ["v"] = skill.Value });
        return VHApi.SetSkills(BodyHelper.Object(("p", me._id), ("t", levels)));
    }

    void SaveCusto(string json, string achievement, string tracked) =>
        Ask("VH_GAME_SAV_CUSTOAVAMSG", () => Run(() => SavingCusto(Json.Read<string[]>(json), achievement, tracked)), Refresh);

    async Task SavingCusto(string[] parts, string achievement, string tracked)
    {
        hub.vhTracking.Track(Tracker.All, "CHANGE_CUSTO");
        hub.achievementManager.SetAchievement(achievement, 1);
        hub.vhTracking.SendDDNATracking(tracked);
        if (await Send(VHApi.SetAvatar(BodyHelper.Object(("p", me._id), ("t", parts)))) != null)
            me.SetParts(parts);
        UIEventManager.TriggerEvent(Events.RefreshMyAvatar);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
    }

    static void Refresh() => UIEventManager.TriggerEvent(Events.RefreshInfoPlayer);

    /// <summary>The end of a game closes the editors too, but then nobody can answer.</summary>
    static void Ask(string question, Action yes, Action no)
    {
        if (!hub.gameRestarting)
            hub.popup.Set(Utils.Text(question), Utils.Text("VH_YES"), Utils.Text("VH_NO"), yes, no, VHPopUpType.PLAYER, "", false);
    }

    static async Task<VHResponseInfo?> Send(VHRequestInfo order)
    {
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.OpenSavingPanel));
        var answer = await Orders.Give(order);
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.CloseSavingPanel));
        return answer;
    }
}
