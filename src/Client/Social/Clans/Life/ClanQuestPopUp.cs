/*
 * Announces the clan quest in a window with two forms, one for a running quest and one for a
 * coming quest. Layout must run before Setup, as it builds the page and wires the button and the
 * ticking time. Setup picks the form and opens the window, and OpenClanQuestPanel leads on to the
 * quest in the clan screen. Both the texts and the time go by active.
 */
namespace Vardholm.Client;

/// <summary>Tells of the weekly quest of the clans, and leads to it.</summary>
public sealed class ClanQuestPopUp : Component
{
    readonly Window window = new()
    {
        Name = "ClanQuestPopUp",
        TitleKey = "VH_CLAN_QUESTTITLE",
        Width = 1240,
        Height = 860,
        Active = false,
    };
    readonly Label descTMP = new()
    {
        Style = Theme.Body.At(32),
        Align = .5f,
        Lines = 3,
    };
    readonly Label timeInfoTMP = new() { Style = Theme.LightStrong.At(28), Margin = 16 };
    readonly GoldButton btnTMP = new()
    {
        Name = "OpenClanQuest",
        Icon = "clan",
        Size = ButtonSize.Large,
        Width = 460,
        Anchor = Anchor.Centre,
    };

    /// <summary>The quest runs; else it is still to come.</summary>
    bool active;

    public Widget Layout()
    {
        // Ticker is given the method, not a finished text, so each reading uses the current value
        // of active and the time left at that moment.
        timeInfoTMP.Add(new Ticker(Left));
        btnTMP.Clicked = OpenClanQuestPanel;
        window.Close = () => window.Closes();
        window.Page = new Column
        {
            Gap = 18,
            Children =
            [
                new Stack
                {
                    Grow = 1,
                    Children =
                    [
                        new Vista(
                            Vista.Mood.Dusk,
                            ("place-camp", .2f, .56f, .62f),
                            ("place-temple", .8f, .5f, .66f),
                            ("armies", .36f, .76f, .34f),
                            ("cavalry", .64f, .78f, .36f)
                        ),
                        new Icon("quest", 300) { Anchor = Anchor.Centre },
                        new Plate
                        {
                            Anchor = Anchor.TopRight,
                            Move = new(-14, 14),
                            Children = [timeInfoTMP],
                        },
                    ],
                },
                descTMP,
                btnTMP,
            ],
        };
        window.Add(this);
        return window;
    }

    public void Setup(bool active)
    {
        // Field and texts are set before the window opens, so it does not come up in the form of
        // the call before.
        this.active = active;
        descTMP.Key = active ? "VH_CLANQUEST_POPUP" : "VH_CLANQUESTEND_POPUP";
        btnTMP.Key = active ? "VH_LETSGO" : "VH_TELLMEMORE";
        window.Opens();
    }

    /// <summary>
    /// active picks both the words and the timer, and the two must agree: true gives the time to
    /// the end, false the time to the start.
    /// </summary>
    string Left() => Utils.texts.Format(active ? "VH_ENDSIN" : "VH_QUEST_STARTS_IN", Utils.FormatDate2Infos(hub.questManager.TimerClanQuest(active)));

    void OpenClanQuestPanel()
    {
        window.Active = false;
        Ways.Open(Screen.Clan);
        // Comes after Ways.Open, so that the panel is picked on a clan screen that has already
        // been opened.
        hub.uiManager.clanPanelSelector.SelectPanel("ClanQuest");
    }
}
