/*
 * Builds one row of the city list, with a temple getting other widgets than an ordinary city. The
 * constructor lays the row out once; after that the list panel calls Refresh at every update for
 * level, price and button states, while a Ticker keeps the army text current. The buttons that
 * lead to another view call left, which tells the panel to keep its order and page for the return.
 */
namespace Vardholm.Client;

/// <summary>An own city in the list: what it looks like, its level and army, and the ways to it.</summary>
public sealed class itemCityList : Card
{
    const float RowHeight = 103; // a page of them needs no scrolling

    readonly RTTScript cityImg = new() { Width = 112, Height = 80 };
    /// <summary>
    /// Starts at level 0, so the first Refresh sees a difference for a city of level 1 or more and
    /// writes the price as well.
    /// </summary>
    readonly LevelShield level = new(0, 72) { Face = Ramp.Of(Theme.Mine) };
    readonly YesButton levelUp = new()
    {
        Name = "GrowCity",
        Icon = "level-up",
        Size = ButtonSize.Small,
        Width = 216,
        Components = [new Hint { Key = "VH_RING_LEVELUP" }],
    };

    /// <summary>A button of the row leads away from the list.</summary>
    readonly Action left;

    public CityData itemCityData { get; }

    public itemCityList(CityData city, Action left)
    {
        (itemCityData, this.left) = (city, left);
        HeldRepeat.Add(levelUp, () => hub.cityGrowth.Click(city), () => hub.cityGrowth.GoOn(city));
        Refresh();
        Height = RowHeight;
        Chosen = city.isMainCity;
        // The picture waits for OnStart, so the constructor itself does not make it.
        Add(new Later(() => cityImg.SetImage(city)));
        // A temple shows its skill in place of the level, and an empty stack as wide as the
        // level-up button keeps its columns in line with the other rows.
        Add(
            new Row
            {
                Margin = 12,
                Gap = 16,
                Children =
                [
                    cityImg,
                    city.isTemple ? Skill(city) : level,
                    new Column
                    {
                        Grow = 1,
                        Align = .5f,
                        Children = [new Label { Text = city.name, Style = Theme.Heading }, Remark(city)],
                    },
                    new Label
                    {
                        Style = Theme.Figure,
                        Sprites = ["army"],
                        Align = 1,
                        Width = 200,
                        Components = [new Ticker(() => NumberFormat.Format(Math.Truncate(city.armyAmount)) + " <sprite=0>")],
                    },
                    city.isTemple ? new Stack { Width = levelUp.Width } : levelUp,
                    Care(city),
                    Way("info", "OpenCityInfo", "VH_RING_INFO", OpenCityInfo),
                    Way(city.isMainCity ? "main-city" : "focus", "GoToCity", "VH_CITIES_GOTO", GoToCity),
                ],
            }
        );
    }

    /// <summary>A city grows here as on the map, and every level paid for changes what the others can have.</summary>
    public void Refresh()
    {
        var city = itemCityData;
        // A temple's row holds neither the shield nor the level-up button, so there is nothing to
        // renew.
        if (city.isTemple)
            return;
        // This runs at every update, so the price is formatted only when the level has changed.
        if (level.Level != city.level)
            (level.Level, levelUp.Text) = (city.level, NumberFormat.Format(city.LevelUpCost) + " <sprite=gold>");
        // These two are set each time, because they can change while this city's level stays the
        // same, as when a level is paid for in another row.
        levelUp.Blocked = !CityGrowth.IsPossible(city);
        levelUp.Interactable = !hub.cityGrowth.IsOrdered(city);
    }

    static Icon Skill(CityData city) => new(SkillDatabase.IconOf(city), 72);

    /// <summary>What makes the city special.</summary>
    static Label Remark(CityData city) =>
        new()
        {
            Active = city.isTemple || city.isMainCity,
            Text = city.isTemple ? Bonus(SkillDatabase.GetSkillFromTempleType(city.templeType)) : Utils.Text("VH_CITIES_MAIN"),
            Style = Theme.Small,
        };

    static string Bonus(int skill) => $"{SkillDatabase.GetName(skill)} {TemplierClanItem.Bonus(skill)}";

    /// <summary>
    /// An ordinary city can be renamed here, a temple leads to its templars. Whether that button
    /// shows is decided once, when the row is made.
    /// </summary>
    Medallion Care(CityData city)
    {
        if (!city.isTemple)
            return Way("quill", "Rename", "VH_CITY_RENAME", Rename);
        var templars = Way("templar", "Templars", "VH_CITY_TEMPLARS", OpenTemplars);
        templars.Active = hub.seasonController.templarActive;
        return templars;
    }

    static Medallion Way(string icon, string name, string key, Action go) =>
        new(icon, 72)
        {
            Name = name,
            Face = Theme.Walnut,
            Clicked = go,
            Components = [new Hint { Key = key }],
        };

    void GoToCity()
    {
        // This sets isVisiting in the list panel, so its next OnEnable reloads the same order and
        // page instead of ending the search.
        left();
        Ways.GoTo(itemCityData.cubePosition, () => hub.gameGraphics.DisplayHexagonOnSetFocus(itemCityData));
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.CloseBlackPanel));
    }

    void OpenCityInfo()
    {
        left();
        // The panel and the action controller get the city before the trigger is set, so what the
        // trigger starts finds this city and not the one before.
        Scene!.First<CityInformationsPanel>(true)!.SetCityData(itemCityData, Ways.Back());
        hub.actionController.currentCity = hub.actionController.clickedCity = itemCityData;
        hub.fsmController.SetTrigger(Triggers.OpenCityInformation);
    }

    void Rename()
    {
        var renamePanel = Scene!.First<CityRenamePanel>(true)!;
        // OpenCityInfo also calls left and makes this the current city, all before the rename
        // panel opens on top of that.
        OpenCityInfo();
        renamePanel.Open(itemCityData);
    }

    void OpenTemplars()
    {
        left();
        // The templar panel is opened by skill, not by city, so the temple's type is translated
        // first.
        TemplierPanelScript.Open(SkillDatabase.GetSkillFromTempleType(itemCityData.templeType));
    }

    /// <summary>Pictures are made once the page is laid out.</summary>
    sealed class Later(Action act) : Component
    {
        protected override void OnStart() => act();
    }
}
