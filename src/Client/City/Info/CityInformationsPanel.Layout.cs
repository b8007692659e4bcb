/*
 * Builds the widget tree of the city panel and holds the widgets that Initialize and the Show
 * methods fill. Most widgets are made by field initialisers; Layout then joins them into picture,
 * owner, defence and two alternative columns, one for cities and one for temples, of which
 * Initialize shows one at a time. Layout also attaches the component itself to the window, and it
 * has to run before Initialize touches either column.
 */
namespace Vardholm.Client;

partial class CityInformationsPanel
{
    /// <summary>
    /// Starts inactive, so nothing is seen before a city has been set. The component sits on this
    /// window, and its OnEnable fills it.
    /// </summary>
    readonly Window window = new()
    {
        Name = "CityInformationsPanel",
        Anchor = new(.955f, .86f),
        Width = 690,
        Height = 904,
        Active = false,
    };

    // The picture with the level and what can be changed.
    readonly RTTScript cityIMG = new() { Margin = 8 };
    readonly LevelShield levelImg = new(1, 84) { Anchor = Anchor.TopLeft, Margin = 6 };
    /// <summary>
    /// Sprite 0 in the text that ShowHeader writes refers to the first entry of Sprites, so the
    /// order of this list matters if more are added.
    /// </summary>
    readonly Label cityKPTMP = new()
    {
        Style = Theme.LightStrong,
        Sprites = ["valour"],
        Margin = 10,
    };
    /// <summary>
    /// Tool has to be static, as field initialisers cannot call instance methods. The click
    /// handlers are wired later, in OnSetUp.
    /// </summary>
    readonly PlainButton cityRenameBTN = Tool("quill", "RenameCity", "VH_CITY_RENAME"),
        citySkinBTN = Tool("tower", "CitySkin", "VH_CITY_SKIN"),
        moveMainCityBTN = Tool("main-city", "MoveMainCity", "VH_CITY_MOVE"),
        bookmarkGO = Tool("bookmark", "Bookmark", "VH_CITY_BOOKMARK");

    // The owner.
    readonly Banner playerEtendard = new(Standard.Of([]), 80);
    /// <summary>
    /// Level 1 is only a start value: ShowOwner sets the real one, or hides the shield when no
    /// owner is known.
    /// </summary>
    readonly LevelShield playerLevelTMP = new(1, 60);
    readonly Label playerPlayerNameTMP = new() { Style = Theme.Strong },
        playerClanTMP = new() { Style = Theme.Small, Grow = 1 },
        playerKPTMP = new() { Style = Theme.Strong.At(26), Sprites = ["valour"] };
    readonly PlainButton playerSheetBtn = Tool("profile", "PlayerSheet", "VH_CITY_PROFILE");

    // The defence.
    readonly Label defTitleTMP = new() { Style = Theme.Body, Grow = 1 },
        defArmyTMP = new() { Style = Theme.Small },
        defTotalArmyTMP = new() { Style = Theme.Figure, Sprites = ["army"] };

    // What a city yields.
    readonly CityFact cityInfoWallTMP = new("wall", "VH_CITY_WALL"),
        cityInfoDefTMP = new("defend", "VH_CITY_DEFENCE"),
        cityInfoArmyTMP = new("army", "VH_CITY_SOLDIERS"),
        cityInfoGoldTMP = new("gold", "VH_CITY_GOLD");
    /// <summary>
    /// Active for own cities only, with the next level and its price as text; HeldRepeat handles
    /// its presses instead of Clicked.
    /// </summary>
    readonly GoldButton cityInfoLvlUpBTN = new() { Name = "CityLevelUp" };
    /// <summary>
    /// Null until Layout has run, because its children are instance fields, which a field
    /// initialiser may not refer to.
    /// </summary>
    Column cityInfoGO = null!;

    // What a temple gives.
    readonly Icon templeInfoBonusIMG = new("", 96),
        templierIconBonus = new("templar", 48);
    readonly Label templeSkill = new() { Style = Theme.Body },
        templeInfoBonusTMP = new() { Style = Theme.Figure.At(46) },
        templeInfoClanTMP =
            new()
            {
                Style = Theme.Strong,
                Align = .5f,
                Lines = 2,
            };
    readonly PlainButton buyTemplierBtn = new()
    {
        Name = "Templars",
        Icon = "templar",
        Key = "VH_CITY_TEMPLARS",
    };
    Column templeInfoGO = null!;

    public Widget Layout()
    {
        cityInfoGO = new() { Gap = 8, Children = [cityInfoWallTMP, cityInfoDefTMP, cityInfoArmyTMP, cityInfoGoldTMP, cityInfoLvlUpBTN] };
        templeInfoGO = new() { Gap = 16, Children = [Bonus(), templeInfoClanTMP, buyTemplierBtn] };
        window.Page = new Column { Gap = 10, Children = [Picture(), Owner(), Defence(), cityInfoGO, templeInfoGO] };
        window.Add(new Door(FSMEvents.EventsName.OpenCityInformationPanel, FSMEvents.EventsName.CloseCityInformationPanel));
        // Puts the component on the window, so that showing and hiding the window runs OnEnable
        // and OnDisable here.
        window.Add(this);
        // The two dialogs are siblings of the window, not its children. Hiding the window does not
        // hide them, which is why OnDisable closes both.
        return new Stack { Children = [window, rename.Layout(), moveMainCityPanel.Layout()] };
    }

    /// <summary>
    /// The button itself bears just the icon; key is the text of its hint.
    /// </summary>
    static PlainButton Tool(string icon, string name, string key) =>
        new()
        {
            Name = name,
            Icon = icon,
            Size = ButtonSize.Small,
            Width = 66,
            Components = [new Hint { Key = key }],
        };

    /// <summary>
    /// The plate around cityKPTMP matters: ShowHeader hides the label's parent for temples, so a
    /// label put straight into the Place would take the whole picture with it.
    /// </summary>
    Place Picture() =>
        new("")
        {
            Height = 210,
            Grow = 1,
            Children =
            [
                cityIMG,
                levelImg,
                new Plate
                {
                    Anchor = Anchor.BottomLeft,
                    Margin = 12,
                    Children = [cityKPTMP],
                },
                new Row
                {
                    Anchor = Anchor.BottomRight,
                    Margin = 12,
                    Gap = 8,
                    Children = [bookmarkGO, citySkinBTN, moveMainCityBTN, cityRenameBTN],
                },
            ],
        };

    Card Owner() =>
        new()
        {
            Children =
            [
                new Row
                {
                    Margin = 10,
                    Gap = 14,
                    Children =
                    [
                        playerEtendard,
                        playerLevelTMP,
                        new Column
                        {
                            Grow = 1,
                            Align = .5f,
                            Children = [playerPlayerNameTMP, new Row { Gap = 12, Children = [playerClanTMP, playerKPTMP] }],
                        },
                        playerSheetBtn,
                    ],
                },
            ],
        };

    /// <summary>
    /// The negative gap draws the army line closer under the line with title and total.
    /// </summary>
    Card Defence() =>
        new()
        {
            Children =
            [
                new Row
                {
                    Margin = 8,
                    Gap = 14,
                    Children =
                    [
                        new Icon("shield", 56),
                        new Column
                        {
                            Grow = 1,
                            Gap = -8,
                            Children = [new Row { Gap = 14, Children = [defTitleTMP, defTotalArmyTMP] }, defArmyTMP],
                        },
                    ],
                },
            ],
        };

    /// <summary>
    /// The left icon is that of the skill, named in ShowTemple; the right one is greyed there when
    /// templars add nothing to the skill.
    /// </summary>
    Card Bonus() =>
        new()
        {
            Children =
            [
                new Row
                {
                    Margin = 20,
                    Gap = 20,
                    Children =
                    [
                        templeInfoBonusIMG,
                        new Column
                        {
                            Grow = 1,
                            Align = .5f,
                            Children = [templeSkill, templeInfoBonusTMP],
                        },
                        templierIconBonus,
                    ],
                },
            ],
        };
}
