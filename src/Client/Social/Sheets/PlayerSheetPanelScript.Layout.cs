/*
 * Declares the widgets of the player sheet and arranges them in one window: the portrait on one
 * side, the facts on the other, and a notice of failure stacked in the same place. Layout builds
 * this once, with the help of small methods that each return a piece. Widgets whose content
 * changes are fields, so that Setup and ShowClan can write to them later; the rest is created in
 * place. The buttons of the page get their actions in OnSetUp, while the retry button gets its own
 * here.
 */
namespace Vardholm.Client;

partial class PlayerSheetPanelScript
{
    /// <summary>
    /// Starts inactive, as no player has been asked for yet.
    /// </summary>
    readonly Window window = new()
    {
        Name = "PlayerSheetPanel",
        Width = 1640,
        Height = 930,
        Active = false,
    };

    // Who it is.
    readonly Avatar avatar = new(AvatarEtendardCreator.neutralAvatar, 400) { Anchor = Anchor.Bottom, Move = new(0, -118) };
    /// <summary>
    /// Hangs as a banner without parts until Setup gives it the player's own.
    /// </summary>
    readonly Banner etendard = new(Standard.Of([]), 250) { Anchor = Anchor.TopLeft, Move = new(24, 0) };
    readonly Label playerName = new()
    {
        Style = Theme.HeadingLight.At(46),
        Align = .5f,
        Margin = 54,
    };

    // What he has reached.
    readonly Label power = new() { Style = Theme.Figure.At(50) },
        prestige = new() { Style = Theme.Figure.At(50) },
        cities = new() { Style = Theme.Figure.At(48) },
        temples = new() { Style = Theme.Figure.At(48) },
        level = new() { Style = Theme.Figure.At(48) };
    /// <summary>
    /// Setup and ShowClan call Show on these, which hides a ribbon whose rank is 0 or less.
    /// </summary>
    readonly RankRibbon powerRank = new(),
        prestigeRank = new(),
        clanRank = new();

    // His clan.
    readonly Banner clanEtendard = new(Standard.Of([]), 200) { Anchor = Anchor.Left };
    readonly Label clanName = new() { Style = Theme.Heading.At(40) },
        clanPower = new() { Style = Theme.Strong.At(32) };
    /// <summary>
    /// Sits inside clanCard and so is hidden with it. Its action, set in OnSetUp, needs the clan id
    /// of the loaded player.
    /// </summary>
    readonly PlainButton showClan = new()
    {
        Name = "ShowClan",
        Key = "VH_SHEET_CLAN",
        Icon = "clan",
        Size = ButtonSize.Small,
        Anchor = Anchor.Left,
    };
    readonly PlainButton showCity = new()
    {
        Name = "ShowMainCity",
        Key = "VH_SHEET_CITY",
        Icon = "focus",
        Size = ButtonSize.Large,
        Grow = 1,
    };
    /// <summary>
    /// Setup decides two things apart: Active, whether inviting is offered here at all, and
    /// Interactable, whether an invitation is still to be sent.
    /// </summary>
    readonly YesButton invitClanBtn = new()
    {
        Name = "InviteToClan",
        Key = "VH_SHEET_INVITE",
        Icon = "mail",
        Size = ButtonSize.Large,
        Grow = 1.3f,
    };

    /// <summary>
    /// Takes the place of page when a load fails and no player is loaded. While the first answer is
    /// awaited both are inactive.
    /// </summary>
    readonly Column failed = new()
    {
        Gap = 16,
        Width = 640,
        Anchor = Anchor.Centre,
        Active = false,
    };
    /// <summary>
    /// Null until Layout runs, like the two cards below; Setup and ShowClan use all three without a
    /// check.
    /// </summary>
    Row page = null!;
    /// <summary>
    /// Shares one slot with aloneCard: ShowClan activates one and deactivates the other.
    /// </summary>
    Card clanCard = null!;
    Well aloneCard = null!;

    /// <summary>
    /// Has to run before Setup, and once: the pieces take in the same field widgets, so a second
    /// run would put them under new parents and add the notice's label and button again.
    /// </summary>
    public Widget Layout()
    {
        // The two cards come before Facts(), which reads these fields for its list of children and
        // would otherwise put null there.
        clanCard = Clan();
        aloneCard = Alone();
        failed.Add(
            new Label
            {
                Key = "VH_LIST_FAILED",
                Style = Theme.Body,
                Align = .5f,
                Lines = 0,
            }
        );
        // Calls Load directly, so it asks again for the player in asked, and Load hides this
        // notice first.
        failed.Add(
            new PlainButton
            {
                Key = "VH_RETRY",
                Anchor = Anchor.Centre,
                Clicked = Load,
            }
        );
        page = new() { Gap = 28, Children = [Portrait(), Facts()] };
        window.Close = Ways.Close;
        window.Back = backButton;
        // Both lie in one stack, so the notice can stand where the page would be; their Active
        // flags decide which is seen.
        window.Page = new Stack { Children = [page, failed] };
        // Added after page and the cards are set, because OnEnable can call Setup, which writes to
        // them.
        window.Add(this);
        window.Add(new Door(Screen.PlayerSheet));
        return window;
    }

    /// <summary>
    /// The plate is 84 high and moved by -20, so its far edge lies at -104. The avatar, on the same
    /// anchor, is moved by -118, which leaves 14 between them; change one and the others must
    /// follow.
    /// </summary>
    Stack Portrait() =>
        new()
        {
            Width = 620,
            Children =
            [
                new Vista(Vista.Mood.Dusk, ("place-city", .74f, .2f, .3f)),
                etendard,
                avatar,
                new Plate
                {
                    Height = 84,
                    Anchor = Anchor.Bottom,
                    Move = new(0, -20),
                    Children = [playerName],
                },
            ],
        };

    /// <summary>
    /// Lists both clan cards although one is shown at a time, so that switching needs no
    /// rebuilding.
    /// </summary>
    Column Facts() =>
        new()
        {
            Grow = 1,
            Gap = 20,
            Children =
            [
                new Row
                {
                    Gap = 20,
                    Children = [Rank("valour", "VH_PRO_VALOUR", power, powerRank), Rank("prestige", "VH_GOODS_prestige", prestige, prestigeRank)],
                },
                new Row
                {
                    Gap = 20,
                    Children =
                    [
                        Count("cities", "VH_HUD_CITIES", cities),
                        Count("temple", "VH_CLAN_TEMPLES", temples),
                        Count("xp", "VH_CITIES_LEVEL", level),
                    ],
                },
                clanCard,
                aloneCard,
                new Row { Gap = 20, Children = [showCity, invitClanBtn] },
            ],
        };

    /// <summary>
    /// Takes the label and the ribbon from the caller instead of creating them: the fields that
    /// Setup writes to must be the very widgets shown here.
    /// </summary>
    static Card Rank(string icon, string key, Label value, RankRibbon rank) =>
        new()
        {
            Grow = 1,
            Height = 178,
            Children =
            [
                new Row
                {
                    Margin = 20,
                    Gap = 16,
                    Children =
                    [
                        new Icon(icon, 104),
                        new Column
                        {
                            Grow = 1,
                            Anchor = new(0, .5f),
                            Children = [new Label { Key = key, Style = Theme.Small }, value],
                        },
                        rank,
                    ],
                },
            ],
        };

    /// <summary>
    /// The sibling of Rank for plain counts: no ribbon, a lower card, and the number ahead of its
    /// caption. The label again comes from the caller.
    /// </summary>
    static Card Count(string icon, string key, Label value) =>
        new()
        {
            Grow = 1,
            Height = 118,
            Children =
            [
                new Row
                {
                    Margin = 12,
                    Gap = 12,
                    Align = .5f,
                    Children = [new Icon(icon, 68), new Column { Align = .5f, Children = [value, new Label { Key = key, Style = Theme.Small }] }],
                },
            ],
        };

    /// <summary>
    /// Built from the clan fields, which ShowClan fills later; that is why it cannot be static like
    /// Alone.
    /// </summary>
    Card Clan() =>
        new()
        {
            Grow = 1,
            Children =
            [
                new Row
                {
                    Margin = 22,
                    Gap = 24,
                    Children =
                    [
                        clanEtendard,
                        new Column
                        {
                            Grow = 1,
                            Gap = 6,
                            Anchor = new(0, .5f),
                            Children = [new Label { Key = "VH_SHEET_FIGHTSFOR", Style = Theme.Small }, clanName, clanPower, showClan],
                        },
                        clanRank,
                    ],
                },
            ],
        };

    /// <summary>
    /// Holds fixed texts and a grey icon, so nothing in it changes with the player and ShowClan has
    /// just its Active flag to set.
    /// </summary>
    static Well Alone() =>
        new()
        {
            Grow = 1,
            Children =
            [
                new Row
                {
                    Margin = 30,
                    Gap = 24,
                    Children =
                    [
                        new Icon("clan", 130) { Grey = true },
                        new Column
                        {
                            Grow = 1,
                            Gap = 4,
                            Anchor = new(0, .5f),
                            Children =
                            [
                                new Label { Key = "VH_LONECAT", Style = Theme.Heading.At(36) },
                                new Label { Key = "VH_SHEET_ALONE", Style = Theme.Body.In(Theme.InkSoft) },
                            ],
                        },
                    ],
                },
            ],
        };
}
