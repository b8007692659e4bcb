/*
 * Declares the widgets of the clan page and puts them together: a card about the clan on the left,
 * the member list on the right, and a spinner in the same place as both. The frame is built once;
 * the other half of the class then sets texts and switches widgets on and off. That is why widgets
 * that exclude each other, such as the description and its field, sit side by side in one row. The
 * list starts empty and is filled by DrawOrder.
 */
namespace Vardholm.Client;

partial class ClanInfoPanelScript
{
    readonly ClanRenamePanel rename = new();
    /// <summary>
    /// A field, like the spinner, because Refresh shows one of the two: the page with a clan, the
    /// spinner without.
    /// </summary>
    readonly Row page = new() { Gap = 24 };
    readonly Spinner waiting = new();
    readonly ClanLanguagePanel languages = new();
    readonly PlayerSuggestionPanel suggestions = new();

    // The clan.
    readonly ClanHall hall = new(Standard.Of([]));
    readonly Label power = new() { Style = Theme.Figure.At(36), Align = .5f },
        memberCount = new() { Style = Theme.Figure.At(36), Align = .5f };
    readonly Medallion renameBtn = Corner("quill", "RenameClan", "VH_CLAN_RENAME", Anchor.TopRight),
        bannerBtn = Corner("clan", "ClanBanner", "VH_CLAN_BANNER", Anchor.TopLeft);
    readonly Switch switchOpen = new() { Name = "OpenClan", Anchor = Anchor.Left };
    readonly Label openText =
            new()
            {
                Style = Theme.Strong.At(28),
                Lines = 2,
                Grow = 1,
                Anchor = new(0, .5f),
            },
        languageText = new() { Style = Theme.Strong };
    /// <summary>
    /// Seen by the leader only; the others get languageText in its place, so ShowLeadership never
    /// leaves both active.
    /// </summary>
    readonly PlainButton languageBtn = new()
    {
        Name = "ClanLanguage",
        Icon = "language",
        Size = ButtonSize.Small,
        Components = [new Hint { Key = "VH_CLAN_LANGUAGES" }],
    };
    readonly Label description = new()
    {
        Style = Theme.Body,
        Lines = 4,
        Grow = 1,
        Anchor = new(0, .5f),
    };
    /// <summary>
    /// Takes the place of description for the leader, who may write up to 300 characters. Typing
    /// here stops Refresh until the field is left.
    /// </summary>
    readonly TextField descriptionField = new()
    {
        Name = "ClanDescription",
        Style = Theme.Body,
        HintKey = "VH_CLAN_NODESC",
        HintColor = Theme.InkSoft,
        Lines = 4,
        Limit = 300,
        Grow = 1,
    };
    readonly IconButton editDescBtn = new("quill") { Name = "EditDescription", Anchor = Anchor.Right };

    // What its temples give.
    readonly Dictionary<int, TempleFact> temples = templeSkills.ToDictionary(skill => skill, skill => new TempleFact(skill));
    /// <summary>
    /// Shown only if the season has temples and no kind of them gives a bonus.
    /// </summary>
    readonly Label noTemples = new()
    {
        Key = "VH_CLAN_NOTEMPLES",
        Style = Theme.Small,
        Lines = 2,
        Grow = 1,
        Anchor = new(0, .5f),
    };
    readonly IconButton templarBtn = new("next", 44) { Name = "Templars", Anchor = Anchor.Right };

    // The daily gift.
    readonly GoldButton donationBtn = new()
    {
        Name = "SendGifts",
        Key = "VH_CLAN_GIVE",
        Icon = "gift",
        Grow = 1,
    };
    /// <summary>
    /// Replaces donationBtn once the gift is sent; ShowGift activates just one of them.
    /// </summary>
    readonly Label alreadyGiven = new()
    {
        Key = "VH_CLAN_GIVEN",
        Style = Theme.Strong.In(Theme.Gain),
        Align = .5f,
        Grow = 1,
    };
    readonly Medallion chatBtn = new("chat", 76) { Name = "ClanChat" };

    // Its members.
    readonly OrderButton[] heads =
    [
        Head("Member", "VH_CLAN_MEMBER", 4.6f),
        Head("Role", "VH_CLAN_ROLE", 2),
        Head("Power", "VH_PRO_VALOUR", 2.2f),
        Head("LastCo", "VH_CLAN_SEEN", 1.8f),
    ];
    /// <summary>
    /// Built once and handed to DrawOrder at each drawing, which hides a heading without entries
    /// instead of destroying it.
    /// </summary>
    readonly Row askingHead = Section("gain", "VH_CLAN_WANTTOJOIN"),
        invitedHead = Section("mail", "VH_CLAN_INVITED");
    /// <summary>
    /// Children are placed by index in DrawOrder, so nothing else may be added here: it would end
    /// up behind the wanted rows and be destroyed as a leftover.
    /// </summary>
    readonly Column content = new() { Gap = 8, Margin = 8 };
    readonly YesButton invitBtn = new()
    {
        Name = "InvitePlayers",
        Key = "VH_CLAN_INVITE",
        Icon = "plus",
        Size = ButtonSize.Small,
    };

    /// <summary>Why there is nobody to give to.</summary>
    readonly Hint whyNoGift = new();

    /// <summary>
    /// To be called once per panel, because it adds to widgets that are fields; a second call would
    /// add the card and the list again.
    /// </summary>
    public Widget Layout()
    {
        // ShowGift sets the key of this hint, and empties it when there is someone to give to.
        donationBtn.Add(whyNoGift);
        bannerBtn.Clicked = () => clans.ChangeEtendard();
        page.Add(About());
        page.Add(
            new Column
            {
                Grow = 1,
                Gap = 8,
                Children =
                [
                    new Row { Gap = 8, Children = [.. heads.Select(head => head.button), invitBtn] },
                    new Scroll
                    {
                        Grow = 1,
                        Bar = Looks.ScrollBar,
                        Children = [content],
                    },
                ],
            }
        );
        return new Stack { Components = [this], Children = [page, waiting] };
    }

    /// <summary>They lie over the whole screen.</summary>
    public IEnumerable<Widget> Dialogs() => [rename, languages, suggestions];

    /// <summary>
    /// The id is both part of the button's name and the order handed to SetOrder, so it must match
    /// a case in Sorted; one that does not is sorted by power, as "Power" itself is.
    /// </summary>
    static OrderButton Head(string id, string key, float grow) => new(id, new SortButton(key) { Name = $"SortBy{id}", Grow = grow });

    static Medallion Corner(string icon, string name, string hint, Anchor anchor) =>
        new(icon, 60)
        {
            Name = name,
            Face = Theme.Walnut,
            Anchor = anchor,
            Margin = 10,
            Components = [new Hint { Key = hint }],
        };

    Card About() =>
        new()
        {
            Width = 560,
            Children =
            [
                new Column
                {
                    Margin = 20,
                    Gap = 12,
                    Children =
                    [
                        new Stack { Height = 216, Children = [hall, bannerBtn, renameBtn] },
                        new Row { Children = [Half(power), Half(memberCount)] },
                        new Row { Gap = 14, Children = [switchOpen, openText, languageBtn, languageText] },
                        new Well { Grow = 1, Children = [new Row { Margin = 10, Children = [description, descriptionField, editDescBtn] }] },
                        new Row { Height = 100, Children = [.. temples.Values, noTemples, templarBtn] },
                        new Row { Gap = 14, Children = [donationBtn, alreadyGiven, chatBtn] },
                    ],
                },
            ],
        };

    /// <summary>
    /// Both halves have the same Grow, so power and member count share the row evenly.
    /// </summary>
    static Stack Half(Label fact) => new() { Grow = 1, Children = [fact] };

    static Row Section(string icon, string key) =>
        new()
        {
            Height = 52,
            Gap = 10,
            Children = [new Icon(icon, 40), new Label { Key = key, Style = Theme.Heading.At(30) }, new Rule { Grow = 1, Anchor = new(0, .5f) }],
        };

    /// <summary>What the temples of one kind add.</summary>
    sealed class TempleFact : Button
    {
        /// <summary>
        /// Kept in a field because only its text changes later; ShowTemples sets it through Text.
        /// </summary>
        readonly Label bonus = new() { Style = Theme.Strong.At(28), Align = .5f };

        public TempleFact(int skill)
        {
            (Name, Grow) = ($"Templars{skill}", 1);
            Add(new Column { Children = [new Icon(ClanWords.TempleIcon(skill), 60) { Anchor = Anchor.Centre }, bonus] });
        }

        public string Text
        {
            set => bonus.Text = value;
        }
    }
}
