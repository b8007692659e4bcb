/*
 * Fills and runs the panel of one city or temple. SetCityData has to come before the panel is
 * enabled; OnEnable then subscribes to the map's news and calls Initialize, which reads the city
 * afresh and hands it to the Show methods for header, owner, defence and either figures or temple.
 * Bought levels, new names and events lead back to Initialize. Between those redraws OnUpdate
 * keeps the level button's state current, and OnDisable closes the two dialogs.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>
/// All that is known of one city or temple, beside the map: picture, owner, defence and what it yields. The player's own cities grow here
/// too, and get new names and looks.
/// </summary>
public sealed partial class CityInformationsPanel : Component
{
    readonly CityRenamePanel rename = new();
    readonly MoveMainCityPanel moveMainCityPanel = new();

    static GameData data => hub.gameData;

    /// <summary>The city shown: whoever opens the panel sets it before.</summary>
    public CityData? cityData { get; private set; }

    PlayerData? playerData => cityData?.GetPlayer;

    /// <param name="back">Where closing it leads, if not to the map.</param>
    public void SetCityData(CityData city, Action? back = null)
    {
        cityData = city;
        // Set on each call, so a way back given for one city does not linger for the next.
        window.Close = back ?? Ways.Close;
    }

    protected override void OnSetUp()
    {
        // The level button gets no Clicked of its own: HeldRepeat is given both the click and
        // GoOn, for as long as the button is held.
        HeldRepeat.Add(cityInfoLvlUpBTN, OnClickLevelUp, GoOn);
        // cityData is read at the click, not here, so the handler follows whichever city is set
        // later.
        cityRenameBTN.Clicked = () => rename.Open(cityData!);
        citySkinBTN.Clicked = () => Ways.Open(Screen.Custo);
        bookmarkGO.Clicked = () => Scene.First<BookmarkPanel>(true)!.Save(cityData);
        moveMainCityBTN.Clicked = OnClickMoveMainCity;
        playerSheetBtn.Clicked = OpenPlayerSheet;
        rename.Renamed = Initialize;
    }

    protected override void OnCreate() => Scene.First<HudRoom>(true)?.Add(window);

    protected override void OnEnable()
    {
        UIEventManager.StartListening(Events.AllowUpgrade, ShowNews, WhileShown);
        UIEventManager.StartListening(Events.RefreshVisibleCities, ShowNews, WhileShown);
        Initialize();
        if (cityData is { isTemple: true })
            hub.tutorialController.TempleTutorial();
        else if (bookmarkGO.Active)
            hub.tutorialController.BookmarkTutorial();
    }

    protected override void OnDisable()
    {
        rename.Close();
        moveMainCityPanel.Close();
    }

    /// <summary>Levels may have been refused, or the city may have fallen.</summary>
    void ShowNews(string _) => Initialize();

    /// <summary>Shows the city as it is now.</summary>
    public void Initialize()
    {
        // With no city set, the panel keeps what it showed.
        if (cityData is not { } city)
            return;
        var relation = Relations.To(city);
        window.Title = city.name;
        ShowHeader(city, relation);
        ShowOwner(city, relation);
        ShowDefence(city, relation == Relation.Own, relation == Relation.Ally);
        (cityInfoGO.Active, templeInfoGO.Active) = (!city.isTemple, city.isTemple);
        if (city.isTemple)
            ShowTemple(city);
        else
            ShowFigures(city, relation == Relation.Own);
    }

    protected override void OnUpdate()
    {
        if (cityData is not { } city || !cityInfoLvlUpBTN.Active)
            return;
        // Both answers may change between redraws, so they are asked each frame: Blocked follows
        // whether growth is possible, Interactable whether levels of this city are already
        // ordered.
        cityInfoLvlUpBTN.Blocked = !CityGrowth.IsPossible(city);
        cityInfoLvlUpBTN.Interactable = !hub.cityGrowth.IsOrdered(city);
    }

    void ShowHeader(CityData city, Relation relation)
    {
        // A temple does not count as mine here, even under own rule, so it offers no renaming,
        // skin or move and shows no gain.
        bool isMine = relation == Relation.Own && !city.isTemple;
        if (city.isTemple)
            cityIMG.SetImageForTemple();
        else
            cityIMG.SetImage(city);
        levelImg.Active = !city.isTemple;
        levelImg.Level = city.level;
        levelImg.Face = Ramp.Of(ColorOf(relation));
        (cityRenameBTN.Active, citySkinBTN.Active, moveMainCityBTN.Active) = (isMine, isMine, isMine && !city.isMainCity);
        bookmarkGO.Active = BookmarkPanel.IsReached;
        (cityKPTMP.Parent as Widget)!.Active = !city.isTemple;
        // With 120 points now and 126 at the next level, an own city shows 120 and a coloured +6,
        // any other just the 120. Gain leaves its colour tag open, which works because it ends the
        // text.
        cityKPTMP.Text =
            $"{NumberFormat.Format(city.KingdomPoint)} <sprite=0>" + (isMine ? Gain(city.KingdomPointNextlevel - city.KingdomPoint) : "");
    }

    static string Gain(double more) => $" <color=#AEE86F>(+{NumberFormat.Format(more)})";

    static SKColor ColorOf(Relation relation) =>
        relation switch
        {
            Relation.Own => Theme.Mine,
            Relation.Ally => Theme.Ally,
            Relation.Enemy => Theme.Enemy,
            _ => Theme.Neutral,
        };

    void ShowOwner(CityData city, Relation relation)
    {
        // Null has two causes, told apart below only by the name shown: a neutral city, or a lord
        // whose data is not at hand.
        var owner = city.isNeutral ? null : playerData;
        playerEtendard.Standard = owner?.GetStandard() ?? Standard.Of([]);
        playerLevelTMP.Active = owner != null;
        playerLevelTMP.Level = owner?.level ?? 0;
        playerPlayerNameTMP.Text = owner == null ? Utils.Text(city.isNeutral ? "VH_NEUTRAL" : "VH_UNKNOWN_LORD") : Markup.Plain(owner.username);
        playerPlayerNameTMP.Style = Theme.Strong.In(owner == null ? Theme.InkSoft : ColorOf(relation));
        playerClanTMP.Text = ClanOf(owner);
        playerKPTMP.Text = owner == null ? "" : NumberFormat.Format(Math.Floor(owner.valorPoint)) + " <sprite=0>";
        playerSheetBtn.Active = owner != null && relation != Relation.Own;
    }

    /// <summary>
    /// A lord without a clan and no lord at all give the same text.
    /// </summary>
    static string ClanOf(PlayerData? owner) => owner is { IsInClan: true } ? Markup.Plain(owner.clanName) : Utils.Text("VH_LONECAT");

    /// <summary>Of the own cities all is known, of clan-mates' only the wall, of others what a scout has seen.</summary>
    void ShowDefence(CityData city, bool isMine, bool isAlly)
    {
        // Both stay 0 for allies and for unscouted cities, so the total below is then the wall
        // part alone, or 0 for a temple.
        double army = 0,
            bonus = 0;
        bool isKnown = true;
        if (isMine)
        {
            var skills = hub.skillsManager;
            // Fractions are cut, so 99.9 soldiers count as 99 in the text and in the total.
            army = Math.Truncate(city.armyAmount);
            bonus = skills.GetSkillByTempleId(Skills.Guardian, true) + skills.GetSkill(Skills.Guardian);
            defArmyTMP.Text = Utils.texts.Format(
                bonus > 0 ? "VH_CITY_ARMY_BONUS" : "VH_CITY_ARMY",
                NumberFormat.Format(army),
                NumberFormat.Percent(NumberFormat.FormatLong(bonus))
            );
        }
        else if (isAlly)
            defArmyTMP.Text = Utils.texts.Format("VH_CITY_ARMY", "?");
        else if (data.ArmySeen(city.cubePosition) is { } seen)
        {
            (army, bonus) = (seen.armyAmountInfo, data.GuardianSeen(city));
            // A date that cannot be read leaves the age empty and the rest of the line intact.
            var age = WireDate.TryRead(seen.dateInfo, out var date) ? Utils.FormatDate2Infos(Utils.dateNow - date) : "";
            defArmyTMP.Text = Utils.texts.Format("VH_CITY_SCOUTED", NumberFormat.Format(army), age);
        }
        else
            (defArmyTMP.Text, isKnown) = (Utils.Text("VH_CITY_UNSCOUTED"), false);
        // The bonus is a percentage of the army, whereas Defense is a plain factor, left out for
        // temples like the wall. An army of 1000 with bonus 20, Wall 500 and Defense .1 gives 1200
        // + 500 + 100 = 1800; for a temple it is 1200.
        double total = army * (1 + bonus * .01) + (city.isTemple ? 0 : city.Wall + army * city.Defense);
        defTitleTMP.Text = Utils.Text(isMine ? "VH_TOTALDEFENSE" : "VH_ESTIMATEDDEFENSE");
        // An unscouted city with a wall of 500 reads "500 + ?", since the wall is known without
        // scouts; a total of 0 leaves only the question mark.
        defTotalArmyTMP.Text =
            (
                isKnown ? NumberFormat.Format(total)
                : total > 0 ? $"{NumberFormat.Format(total)} + ?"
                : "?"
            ) + " <sprite=0>";
    }

    void ShowFigures(CityData city, bool isMine)
    {
        // Both values are cut to whole numbers before subtracting, so the gain fits the figures
        // shown: 12.9 and 13.1 give 12 and +1.
        long defence = (long)city.DefenseInPercent,
            better = (long)city.DefenseInPercentNextLevel - defence;
        var hour = Utils.Text("VH_PERHOUR");
        cityInfoWallTMP.Show(NumberFormat.Format(city.Wall), More(city.WallNextLevel - city.Wall));
        cityInfoDefTMP.Show(NumberFormat.Percent(NumberFormat.FormatLong(defence)), isMine ? NumberFormat.Percent($"+{better}") : "");
        cityInfoArmyTMP.Show(NumberFormat.Format(city.ArmyProdPerHour) + hour, More(city.ArmyProdPerHourNextLevel - city.ArmyProdPerHour));
        cityInfoGoldTMP.Show(NumberFormat.Format(city.GoldProdPerHour) + hour, More(city.GoldProdPerHourNextLevel - city.GoldProdPerHour));
        cityInfoLvlUpBTN.Active = isMine;
        cityInfoLvlUpBTN.Text = $"{Utils.texts.Format("VH_CITY_LEVELUP", city.level + 1)}   {NumberFormat.Format(city.LevelUpCost)} <sprite=gold>";
        cityInfoLvlUpBTN.Blocked = !CityGrowth.IsPossible(city);

        // Empty for cities of others, which makes CityFact hide the gain and its arrow.
        string More(double gain) => isMine ? "+" + NumberFormat.Format(gain) : "";
    }

    void ShowTemple(CityData city)
    {
        int skill = SkillDatabase.GetSkillFromTempleType(city.templeType);
        templeInfoBonusIMG.Name = SkillDatabase.skillIcone[skill];
        templeSkill.Text = SkillDatabase.GetName(skill);
        templeInfoBonusTMP.Text = TemplierClanItem.Bonus(skill);
        templierIconBonus.Grey = hub.skillsManager.GetTemplarBonusByID(skill) <= 0;
        // Assigned on each redraw, because the handler captures the skill of the temple now shown.
        buyTemplierBtn.Clicked = () => TemplierPanelScript.Open(skill, hub.uiManager.BackToCity);
        buyTemplierBtn.Active = hub.seasonController.templarActive;
        templeInfoClanTMP.Text = city.isNeutral ? Utils.Text("VH_LONECAT") : Utils.texts.Format("VH_CITY_RULEDBY", ClanOf(playerData));
        if (playerData is { } owner)
            templeInfoClanTMP.Style = Theme.Strong.In(owner.IsInMyClan ? Theme.Ally : Theme.Enemy);
    }

    void OnClickLevelUp()
    {
        hub.cityGrowth.Click(cityData!);
        Initialize();
    }

    bool GoOn()
    {
        // The answer is kept while the panel is redrawn, then handed back to HeldRepeat.
        bool grows = hub.cityGrowth.GoOn(cityData!);
        Initialize();
        return grows;
    }

    void OpenPlayerSheet()
    {
        // A missing or empty player id opens nothing.
        if (cityData?.player_id is { Length: > 0 } owner)
            Ways.OpenPlayer(owner, hub.uiManager.BackToCity);
    }

    void OnClickMoveMainCity()
    {
        // Checked before the dialog opens; the order itself can still be refused later, which Move
        // handles.
        if (MoveMainCityPanel.isCityBeingAttacked(cityData!))
            hub.popup.Tell(Utils.Text("VH_MAINCITY_ERROR"), VHPopUpType.WARNING);
        else
            moveMainCityPanel.Init(cityData!);
    }
}
