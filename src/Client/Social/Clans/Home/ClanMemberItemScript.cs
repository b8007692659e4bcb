/*
 * Shows one clan member as a row with two faces: facts, and managePanel with the orders a leader
 * can give. Setup must run first, and again when new data arrives; it rebuilds both faces from the
 * stored member, but only if something shown has changed. ManagePanel switches between the faces,
 * opened by the settings button that Way gives to an admin. The orders go through Act, which
 * closes the choice and then calls the clan controller.
 */
namespace Vardholm.Client;

/// <summary>A member in the list of the own clan. Managing him turns the row into the choice of what to do.</summary>
public sealed class ClanMemberItemScript : Stack
{
    const float RowHeight = 106;

    readonly Card facts = new();
    readonly Plate managePanel = new() { Active = false };
    /// <summary>
    /// Null until Setup runs, so the properties below can't be read before. Click handlers read
    /// this field when they run and so act on the latest member, even if the row was not rebuilt.
    /// </summary>
    MemberData member = null!;

    /// <summary>What the row shows now.</summary>
    object? shown;

    public ClanMemberItemScript()
    {
        Height = RowHeight;
        Add(facts);
        Add(managePanel);
    }

    /// <summary>Told before the choice opens.</summary>
    public Action<ClanMemberItemScript>? ManageOpens { get; init; }

    public int Level => member.level;
    public double Power => member.power;
    public DateTime LastPlayedDate => member.lastPlayedDate;
    public MemberData.Role Role => member.role;

    static ClanController clans => hub.clanController;

    bool IsMe => Utils.isMe(member.id);
    bool IsBack => member.role != MemberData.Role.UNCONNECTED;
    bool Leads => member.role == MemberData.Role.LEADER;

    public void Setup(MemberData member, ClanData clan)
    {
        // Has to come before the comparison, since Seen() reads the field.
        this.member = member;
        // Built anew only for a change: the player may just be touching it.
        var news = (
            (member.name, member.level, member.role, member.power, member.prestige, member.loc),
            (member.GetTemplarNumber, Seen(), clan.ImAdmin, clan.IsAloneInClan, (Person)member.avatar)
        );
        // The tuple compares by value, and shown is null at first, so the first call builds the
        // row. Whatever Facts or Choice newly draws must join the tuple, or the row keeps the old
        // value. Seen() is in it so that the row is redrawn when another day has passed.
        if (news.Equals(shown))
            return;
        shown = news;
        // Someone who has lost the lead must not keep an open choice. For an admin it stays open
        // through the rebuild, as only the children are replaced.
        if (IsMe || !clan.ImAdmin)
            ManagePanel(false);
        facts.DestroyChildren();
        facts.Chosen = IsMe;
        facts.Add(Facts(clan));
        managePanel.DestroyChildren();
        managePanel.Add(Choice());
    }

    /// <summary>
    /// Exactly one of the two faces is active after a call. ManageOpens runs before the switch, so
    /// a listener may close every row, this one included, and this one still opens.
    /// </summary>
    public void ManagePanel(bool open)
    {
        if (open)
            ManageOpens?.Invoke(this);
        (facts.Active, managePanel.Active) = (!open, open);
    }

    Row Facts(ClanData clan)
    {
        var row = new Row
        {
            Margin = 10,
            Gap = 14,
            Children =
            [
                Face(),
                Named(),
                ClanWords.Fact(
                    Role switch
                    {
                        MemberData.Role.LEADER => $"<sprite=prestige> {Utils.Text("VH_LEADER")}",
                        MemberData.Role.MEMBER => Utils.Text("VH_MEMBERS"),
                        _ => Utils.Text("VH_UNRECONNECTED"),
                    },
                    Theme.Body.In(Leads ? Theme.Rarity[2].Mid : Theme.InkSoft),
                    0,
                    2.2f
                ),
                ClanWords.Fact(IsBack ? ClanWords.Power(Power) : "-", Theme.Strong, 1, 2),
                ClanWords.Fact(Seen(), Theme.Body.In(Theme.InkSoft), .5f, 1.4f),
            ],
        };
        // Empty stacks stand in where there is no location or no button, so that the columns line
        // up from row to row.
        row.Add(member.loc != default && IsBack ? ClanWords.Show(member.loc) : new Stack { Width = 72 });
        row.Add(Way(clan) ?? (Widget)new Stack { Width = 72 });
        return row;
    }

    Widget Face() =>
        new Button
        {
            Name = "PlayerSheet",
            Width = 104,
            Clicked = () => Ways.OpenPlayer(member.id),
            Children = [ClanWords.Face(member.avatar, 84, member.level, member.prestige)],
        };

    Column Named()
    {
        var words = new Column
        {
            Grow = 4.4f,
            Anchor = new(0, .5f),
            Children = [new Label { Text = Markup.Plain(member.name), Style = Theme.Strong.At(32) }],
        };
        if (ClanWords.Templars(member.GetTemplarNumber) is { Length: > 0 } templars)
            words.Add(new Label { Text = templars, Style = Theme.Small });
        return words;
    }

    /// <summary>Whole days since the member was last here.</summary>
    string Seen()
    {
        if (IsMe || !IsBack)
            return "";
        // The cast cuts the fraction off: 47 hours give 1, while 20 hours give 0 and read as
        // today. So does a date ahead of the clock, which gives 0 or less.
        int days = (int)(Utils.dateNow - LastPlayedDate).TotalDays;
        return days <= 0 ? Utils.Text("VH_TODAY") : days + TimeRef.DAY;
    }

    /// <summary>A leader leaves only an empty clan; until then he can hand it over.</summary>
    Medallion? Way(ClanData clan) =>
        IsMe ? Exit(!clan.ImAdmin || clan.IsAloneInClan)
        : clan.ImAdmin
            ? new("settings", 72)
            {
                Name = "ManageMember",
                Face = Theme.Walnut,
                Anchor = Anchor.Right,
                Clicked = () => ManagePanel(true),
                Components = [new Hint { Text = Utils.texts.Format("VH_CLANMANAGE", Markup.Plain(member.name)) }],
            }
        : null;

    /// <summary>
    /// Way passes false just for an admin who is not alone in the clan. The door is then still
    /// shown, but it takes no click and has another hint.
    /// </summary>
    static Medallion Exit(bool isOpen) =>
        new("door", 72)
        {
            Name = "LeaveClan",
            Face = Theme.Red,
            Anchor = Anchor.Right,
            Interactable = isOpen,
            Clicked = clans.LeaveClan,
            Components = [new Hint { Key = isOpen ? "VH_CLAN_LEAVE" : "VH_CLAN_LEADERSTAYS" }],
        };

    Row Choice()
    {
        var row = new Row
        {
            Margin = 10,
            Gap = 14,
            Children =
            [
                Face(),
                new Label
                {
                    Text = Markup.Plain(member.name),
                    Style = Theme.LightStrong.At(32),
                    Grow = 1,
                },
            ],
        };
        // A member who is UNCONNECTED can be kicked but is not offered the lead.
        if (IsBack)
            row.Add(
                new PlainButton
                {
                    Name = "GiveLead",
                    Key = "VH_CLAN_GIVELEAD",
                    Icon = "prestige",
                    Anchor = Anchor.Right,
                    Clicked = () => Act(() => clans.GiveLead(member.id)),
                }
            );
        row.Add(
            new DangerButton
            {
                Name = "Kick",
                Key = "VH_CLAN_KICK",
                Icon = "boots",
                Anchor = Anchor.Right,
                Clicked = () => Act(() => clans.Kick(member.id, member.name)),
            }
        );
        row.Add(
            new Medallion("cross", 60)
            {
                Name = "CloseManage",
                Face = Theme.Walnut,
                Anchor = Anchor.Right,
                Clicked = () => ManagePanel(false),
            }
        );
        return row;
    }

    /// <summary>
    /// Brings the facts back before the order goes out, so the choice is closed whatever the order
    /// then does.
    /// </summary>
    void Act(Action order)
    {
        ManagePanel(false);
        order();
    }
}
