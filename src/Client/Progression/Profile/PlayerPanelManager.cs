/*
 * Fills the profile page from the player's data and lets him buy a new name. On enabling,
 * Initialize empties the name field and calls Refresh, which rewrites texts, bars, portrait and
 * banner; while the page is shown, events call Refresh or one of its parts again. A rename goes
 * from RenamePlayer, which checks what was typed, to the asynchronous Rename, which sends it and
 * changes local data only once it is granted. The payload strings of the refreshing events are
 * ignored; only Show reads its own.
 */
namespace Vardholm.Client;

/// <summary>The profile: who the player is, what his realm amounts to, and a new name for him.</summary>
public sealed partial class PlayerPanelManager : Component
{
    /// <summary>What armies and cities gain from, in four groups.</summary>
    static readonly (string Name, string Icon, Ramp Face, int[] Skills)[] groups =
    [
        ("VH_PRO_ATTACK", "attack", Theme.Red, [Skills.Striker, Skills.Fearless]),
        ("VH_PRO_DEFENCE", "defend", Theme.Blue, [Skills.Guardian, Skills.Brave]),
        ("VH_PRO_ARMY", "army", Theme.Green, [Skills.Recruiter, Skills.Rusher]),
        ("VH_PRO_GOLD", "gold", Theme.Yellow, [Skills.Prosperous, Skills.Cautious, Skills.Salvager, Skills.Scavenger]),
    ];

    /// <summary>As <see cref="Events.OpenPlayerInfoConso"/> names the field for a new name.</summary>
    public const string RenamePlace = "renamePlayer";

    /// <summary>Opens the stair of frames.</summary>
    public Action? ShowPrestige { get; init; }

    /// <summary>Open the editors.</summary>
    public Action? EditAvatar { get; init; }
    public Action? EditBanner { get; init; }
    public Action? StartAfresh { get; init; }

    /// <summary>
    /// The tip with the highest level that the player has already reached: with tips for 5, 10 and
    /// 20, a player of level 12 gets the one for 10. Below the first tip the result is null, and
    /// Refresh then switches the tip button off.
    /// </summary>
    static infoPanelScriptable? LevelTip => hub.uiManager.tipsDB.infoPanelScriptableList.Where(tip => tip.level <= me.level).MaxBy(tip => tip.level);

    (string, Action<string>)[] Listeners =>
        [
            (Events.RefreshMyAvatar, RefreshAvatar),
            (Events.RefreshInfoPlayer, Refresh),
            (Events.TotalArmy, RefreshTotalArmy),
            (Events.OpenPlayerInfoConso, Show),
        ];

    /// <summary>
    /// The page is filled before it starts listening, so a request to focus the name field comes
    /// after Initialize has emptied it.
    /// </summary>
    protected override void OnEnable()
    {
        tip.Back();
        Initialize("");
        UIEventManager.StartListening(Listeners, WhileShown);
        After(0, ShowCity);
    }

    /// <summary>A picture later: the model may have to be drawn first.</summary>
    void ShowCity() => citySkinPreviewIMG.SetImage(hub.citySkinDataBase.GetMaxMeshSOFromSkin(me.citySkinFamily));

    public void Initialize(string payload)
    {
        // Emptied before Refresh, because that decides from the typed text whether the rename
        // button is blocked.
        newNameIF.Text = "";
        Warn("");
        Refresh(payload);
    }

    /// <summary>What the player is typing stays.</summary>
    void Refresh(string _)
    {
        newNameIF.Hint = me.username;
        renameBTN.Text = RenamePrice.Player.Text;
        // Worked out again on each refresh, since the player's name and his means to pay may have
        // changed while the typed text did not.
        TypingNewNameToRenamePlayer();
        playerNameText.Text = Markup.Plain(me.username);
        clanNameText.Text = me.IsInClan ? Markup.Plain(me.clanName) : Scene.Texts["VH_LONECAT"];
        (portrait.Level, portrait.Prestige) = (me.level, me.prestige);
        (tipButton.Active, tipHint.Key) = (LevelTip != null, LevelTip?.infoTitleKey ?? "");
        // At least 1, so a missing or zero goal can't cause a division by zero. With 450 of 600
        // points the bar stands at 0.75.
        double needed = Math.Max(1, me.nextLevelUpXP);
        xpSlider.Value = (float)(me.xp / needed);
        xpSlider.Text = $"{NumberFormat.Format(Math.Floor(me.xp))} / {NumberFormat.Format(Math.Floor(me.nextLevelUpXP))} <sprite=xp>";
        totalCitiesTMP.Text = $"{me.cities.Count}";
        totalGoldTMP.Text = NumberFormat.Format(me.gold);
        valourTMP.Text = NumberFormat.Format(me.valorPoint);
        RefreshTotalArmy("");
        RefreshAvatar("");
        RefreshSeasonStats();
        ShowGroups();
        resetPlayerBtn.Active = Utils.dateNow < GameSettings.dateDebutSaison.AddHours(GameSettings.hourToPlayerReset);
    }

    string PerHour(double amount) => "+" + NumberFormat.Format(amount) + Scene.Texts["VH_PERHOUR"];

    void RefreshTotalArmy(string _)
    {
        // The gold rate is written here too, so the event for the army total also brings both
        // hourly rates up to date.
        totalArmyTMP.Text = NumberFormat.Format(GameController.totalArmy);
        playerArmyProdText.Text = PerHour(GameController.totalArmyProd);
        playerGoldProdText.Text = PerHour(GameController.totalGoldProd);
    }

    void RefreshAvatar(string _) => (portrait.Who, banner.Standard) = (me.GetAvatar(), me.GetStandard());

    public void RefreshSeasonStats()
    {
        var seasons = hub.seasonController.playerLastSeasonsInfo;
        // Without a listed season there is nothing to pick a best from, so the current one
        // supplies all three figures.
        var best = seasons.seasons.Count > 0 ? seasons.GetBests() : seasons.GetCurrent();
        prestigeTMP.Text = $"{NumberFormat.Prestige(best.pr)} <sprite=prestige>";
        bestPowerTMP.Text = NumberFormat.Format(best.lB) + " <sprite=0>";
        bestRankBadge.Name = hub.seasonController.GetLeagueIcon(best.sId);
    }

    /// <summary>Each bar is the group's share of all.</summary>
    void ShowGroups()
    {
        // Values follow the order of groups, and sliders are reached by the same index: a group
        // that is moved or added needs its slider at the same place.
        float[] values = [.. groups.Select(group => group.Skills.Sum(skill => hub.skillsManager.GetSkill(skill)))];
        float total = values.Sum();
        // A group at zero skips the division, which would give NaN when all groups are at zero.
        // Sums of 20, 10, 10 and 0 give 0.5, 0.25, 0.25 and 0.
        for (int i = 0; i < values.Length; i++)
            sliders[i].Value = values[i] > 0 ? values[i] / total : 0;
    }

    void Show(string place)
    {
        if (place == RenamePlace)
            newNameIF.Focus();
    }

    /// <summary>
    /// Trimmed here for the button, the checks and the order alike, so spaces alone count as no
    /// name and spaces around the present name don't make it a new one.
    /// </summary>
    string typedName => newNameIF.Text.Trim();

    /// <summary>The button is grey while nothing would come of it; a click still tells why.</summary>
    public void TypingNewNameToRenamePlayer() => renameBTN.Blocked = typedName == "" || typedName == me.username || !RenamePrice.Player.CanPay;

    public void RenamePlayer()
    {
        // Held in a local, so the name that was checked is the one sent, even if the player types
        // on while the answer is awaited.
        var name = typedName;
        if (name == "" || name == me.username)
            newNameIF.Refuses();
        else if (!RenamePrice.Player.CanPay)
            NoSapphires.Offer();
        else if (Utils.NameFault(name) is { Length: > 0 } fault)
            NameRules.Refuse(warning, newNameIF, fault);
        else
            Run(() => Rename(name));
    }

    void Warn(string fault) => NameRules.Tell(warning, newNameIF, fault);

    async Task Rename(string name)
    {
        // Three outcomes are told apart: granted, refused, which shows the warning that the name
        // is taken, and no answer object at all, which ends here without a warning from this page.
        var answer = await Orders.Give(VHApi.RenamePlayer(name), Codes.NameTaken);
        if (answer is { Granted: false })
            Warn("VH_NAMECREATION_TAKEN");
        if (answer is not { Granted: true })
            return;
        // Name and payment change before the events are raised, so listeners that redraw read the
        // new state.
        me.username = name;
        hub.preferences.Set(UserNameInputField.USER_NAME, name); // the next start greets with it
        RenamePrice.Player.Pay();
        UIEventManager.TriggerEvent(Events.RefreshUIG);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        // The page may have been closed or destroyed during the wait, so its fields are only
        // touched while it is alive and shown.
        if (Alive && Node.Shown)
            Initialize("");
    }
}
