/*
 * Shows one kind of templar at a time and sells the next one for skydust. Open remembers the way
 * back and shows the screen; OnEnable then draws the kind held in currentTemplier, which a tab or
 * the SelectTemplierOnglet event has set. UpdatePanelInfo computes all numbers afresh from the
 * player, his clan and the settings. isBuying locks both the button and the choice of kind from
 * the order until the rest after it is over, so a running purchase keeps its kind on show.
 */
namespace Vardholm.Client;

/// <summary>Templars strengthen the temples of the clan: how many there are, who gave most, and the next one to buy.</summary>
public sealed partial class TemplierPanelScript : Component
{
    const int contributorsShown = 4;

    /// <summary>Seconds between two purchases.</summary>
    const double rest = 2;

    TemplierType currentTemplier = TemplierType.Recruiter;
    bool isBuying;

    /// <summary>The way back.</summary>
    public Action? originPanel;

    /// <summary>
    /// Has to run before Open is called with a skill, or nobody hears which tab is wanted.
    /// </summary>
    public void Init() => UIEventManager.StartListening(Events.SelectTemplierOnglet, SelectTemplierOnglet, Life);

    /// <summary>Chooses the tab for the next showing.</summary>
    void SelectTemplierOnglet(string type)
    {
        // TryParse also accepts plain numbers. A skill without templars arrives as "0", which
        // parses but is not in types, so the former tab stays.
        if (Enum.TryParse<TemplierType>(type, out var known) && types.Contains(known))
            currentTemplier = known;
    }

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        if (!hub.seasonController.templarActive)
            Ways.Close();
        // Cleared before SetupOnglet, which would otherwise draw the button as blocked.
        isBuying = false;
        SetupOnglet(currentTemplier);
    }

    void SetupOnglet(TemplierType type)
    {
        if (!isBuying)
            currentTemplier = type;
        // Set from currentTemplier and not from the argument: a tap on another tab during a
        // purchase is taken back by this.
        tabs.Chosen = Array.IndexOf(types, currentTemplier);
        UpdatePanelInfo();
    }

    /// <summary>The templars of a skill; 0 for none.</summary>
    public static TemplierType GetTemplierTypeByID(int id) => types.Contains((TemplierType)id) ? (TemplierType)id : 0;

    static int OwnCount(TemplierType type) => me.templar.GetValueOrDefault((int)type);

    /// <summary>The clan learns of the own purchases a little later.</summary>
    static int CountOf(MemberData member, TemplierType type) => Utils.isMe(member.id) ? OwnCount(type) : member.templar.GetValueOrDefault((int)type);

    /// <summary>Percent that one templar adds.</summary>
    static float GetTemplierMult(TemplierType type) => GameSettings.templars.GetValueOrDefault((int)type)?.mB ?? 0;

    /// <summary>
    /// Priced by the level to be reached: with 3 templars owned, it asks for the price of level 4.
    /// </summary>
    static int GetTemplarPrice(TemplierType type) => Utils.GetTemplarSkyDustPrice(OwnCount(type) + 1, (int)type);

    static IEnumerable<MemberData> Members() => me.IsInClan && hub.gameData.MyClan is { } mine ? mine.members : [];

    void UpdatePanelInfo()
    {
        var type = currentTemplier;
        templesBtn.Active = me.IsInClan;
        // Percent for one templar, 0 for a kind without settings. At .25 each, 6 templars are
        // shown as 1.5.
        float each = GetTemplierMult(type);
        int count = OwnCount(type),
            ofClan = Members().Sum(member => CountOf(member, type)),
            price = GetTemplarPrice(type);
        skill.Icon = SkillDatabase.skillIcone[(int)type];
        own.Text = Utils.texts.Format("VH_TEMPLAR_OWN", count, count * each);
        clan.Text = Utils.texts.Format("VH_TEMPLAR_CLAN", ofClan, ofClan * each);
        next.Text = Utils.texts.Format("VH_TEMPLAR_NEXT", each);
        skydust.Text = Utils.texts.Format("VH_TEMPLAR_SKYDUST", SpriteFormat.Skydust(me.skyDust, 0));
        buyBtn.Text = $"{NumberFormat.Skydust(price)} <sprite=skydust>";
        buyBtn.Blocked = isBuying || me.skyDust < price;
        // Outside a clan the list is empty and its empty text appears. Counts of 5, 0, 3, 2, 1 and
        // 1 show 5, 3, 2 and the first of the two ones, as the sort keeps equals in order.
        contributors.Show(
            Members()
                .OrderByDescending(member => CountOf(member, type))
                .Where(member => CountOf(member, type) > 0)
                .Take(contributorsShown)
                .Select(member => Contributor(member, CountOf(member, type)))
                .ToList()
        );
    }

    void BuyBySkydust()
    {
        if (isBuying)
            return;
        if (me.skyDust < GetTemplarPrice(currentTemplier))
        {
            hub.popup.Tell(Utils.Text("VH_TEMPLAR_POOR"), VHPopUpType.PLAYER);
            return;
        }
        Run(() => Buy(currentTemplier));
    }

    async Task Buy(TemplierType type)
    {
        isBuying = buyBtn.Blocked = true;
        // Read before the wait, so that the amount deducted and tracked is the one that held when
        // the order was given.
        int price = GetTemplarPrice(type);
        if (await Orders.Give(VHApi.BuyTemplarSkydust((int)type)) == null)
        {
            ActiveBuyBtn();
            return;
        }
        me.skyDust -= price;
        hub.rewardList.SetupReward(RewardOf(type));
        hub.vhTracking.SendTrackSaphPurchase("templars", 0, price);
        // isBuying is still set, so the new numbers appear while the button stays blocked. A
        // refusal unlocks at once, a success only after the rest.
        UpdatePanelInfo();
        After(rest, ActiveBuyBtn);
    }

    void ActiveBuyBtn()
    {
        isBuying = false;
        UpdatePanelInfo();
    }

    static RewardData RewardOf(TemplierType type) =>
        type switch
        {
            TemplierType.Recruiter => new() { tpRec = 1 },
            TemplierType.Striker => new() { tpStr = 1 },
            TemplierType.Rusher => new() { tpRus = 1 },
            TemplierType.Prosperous => new() { tpPro = 1 },
            _ => new() { tpGua = 1 },
        };

    /// <summary>Opens the screen on the templars that serve a skill.</summary>
    /// <param name="back">Where the way back leads, if not to where the player is now.</param>
    public static void Open(int skillId, Action? back = null)
    {
        // Sent before the screen opens, because OnEnable draws whatever kind is chosen by then.
        UIEventManager.TriggerEvent(Events.SelectTemplierOnglet, $"{GetTemplierTypeByID(skillId)}");
        Open(back);
    }

    /// <summary>On those that were seen last.</summary>
    public static void Open(Action? back = null)
    {
        if (!hub.seasonController.templarActive)
            return;
        // Asked for before Ways.Open, while the player is still where he should return to.
        hub.uiManager.templierPanel.originPanel = back ?? Ways.Back();
        Ways.Open(Screen.Templier);
    }

    void GoToClanPanel()
    {
        Ways.Open(Screen.Clan);
        After(.1, () => hub.uiManager.clanPanelSelector.SelectPanel("Temple"));
    }

    void backButton()
    {
        Ways.Close();
        originPanel?.Invoke();
    }
}
