/*
 * Shows the waiting soldiers as a number and as a painted muster, and lets the player claim them.
 * RefreshArmy is the one place that sets the count, the label, the button and the picture, so
 * these four agree; OnEnable calls it first and OnUpdate again whenever me.IdleRecruiterAvailable
 * differs from the count shown. Claim raises isClaiming, which holds off both OnUpdate and the
 * answer to the request sent by OnEnable until the claim has failed or the panel is enabled anew.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The soldiers that have gathered while the player was away.</summary>
public sealed class IdleRecruiterPanel : Component
{
    readonly Label armiesTxt = new()
    {
        Name = "Recruits",
        Style = Theme.Heading.At(58),
        Sprites = ["army"],
    };
    readonly YesButton claimBtn = new()
    {
        Name = "ClaimRecruits",
        Components = [new Shortcut(Key.Enter)],
        Key = "VH_RECRUITS_CLAIM",
        Size = ButtonSize.Large,
        Width = 370,
        Anchor = Anchor.Centre,
    };
    readonly Drawing muster;
    long soldiers;
    bool isClaiming;

    /// <summary>
    /// The drawing is made here because a field initializer cannot refer to an instance method such
    /// as DrawMuster.
    /// </summary>
    public IdleRecruiterPanel() => muster = new(DrawMuster);

    public Widget Layout()
    {
        claimBtn.Clicked = () => Run(Claim);
        return new Window
        {
            Name = "IdleRecruiterPanel",
            Width = 1400,
            Height = 880,
            Active = false,
            TitleKey = "VH_RECRUITS_TITLE",
            Close = Ways.Close,
            Components = [this, new Door(Screen.IdleRecruiter)],
            Page = new Column
            {
                Gap = 20,
                Children =
                [
                    new Stack
                    {
                        Grow = 1,
                        Children = [muster, new AdvisorPortrait(Advisor.Recruiter, 270) { Anchor = Anchor.BottomLeft, Margin = 24 }],
                    },
                    new Row
                    {
                        Height = 140,
                        Gap = 30,
                        Children =
                        [
                            new Icon("army", 124),
                            new Column
                            {
                                Grow = 1,
                                Align = .5f,
                                Children = [armiesTxt, new Label { Key = "VH_RECRUITS_TEXT", Style = Theme.Body }],
                            },
                            claimBtn,
                        ],
                    },
                ],
            },
        };
    }

    protected override void OnEnable()
    {
        isClaiming = false;
        // The known number is shown at once, without waiting for the server's answer requested
        // next.
        RefreshArmy(me.IdleRecruiterAvailable);
        hub.httpService.SendRequest(VHApi.GetIdleArmy(), OnGet, VHService.Base);
    }

    void OnGet(VHResponseInfo answer)
    {
        // An answer that arrives during or after a claim is dropped, as it could put soldiers back
        // into a pot that was just emptied. Refused or unreadable answers leave the pot as it is.
        if (answer.Granted && !isClaiming && long.TryParse(answer.dataAsText, out long pot))
            me.idleArmyPot = pot;
    }

    /// <summary>More may come while the player looks on.</summary>
    protected override void OnUpdate()
    {
        if (!isClaiming && me.IdleRecruiterAvailable != soldiers)
            RefreshArmy(me.IdleRecruiterAvailable);
    }

    void RefreshArmy(long pot)
    {
        soldiers = pot;
        armiesTxt.Text = NumberFormat.Format(pot) + " <sprite=0>";
        claimBtn.Blocked = pot < 1;
        muster.Repaint();
    }

    /// <summary>
    /// A second click or Enter while an order is under way ends at the first check. Only a missing
    /// or unreadable reward lowers isClaiming again, so the player can retry; after a success it
    /// stays up until the next OnEnable, and the figure does not change while the window closes.
    /// </summary>
    async Task Claim()
    {
        if (isClaiming || soldiers < 1)
            return;
        isClaiming = true;
        if ((await Orders.Give(VHApi.ClaimIdleArmy()))?.Read<RewardData>() is not { } reward)
        {
            isClaiming = false;
            return;
        }
        me.idleArmyPot = 0;
        hub.rewardList.SetupReward(reward);
        hub.gamePlayEventLiveOpsManager.AddValue("recruiter", (long)reward.army);
        Ways.Close();
        me.IdleLastClaim = Utils.dateNowYYYYMMdd;
    }

    /// <summary>The more are in the pot, the longer the lines that march in.</summary>
    void DrawMuster(SKCanvas c, Vector2 size)
    {
        var r = SKRect.Create(size.X, size.Y);
        using var edge = Brush.Box(r, 14);
        c.Save();
        c.ClipPath(edge, SKClipOperation.Intersect, true);
        Countryside.Draw(c, r, Region.Marches, 130, false);
        Icons.Draw(c, "place-town", size.X - 190, size.Y * .46f, 280);
        // Thresholds are 1, 100 and 1000: 99 soldiers give one line of three, 100 give one line of
        // nine, 1000 give three lines of nine.
        var (lines, men) =
            soldiers < 1 ? (0, 0)
            : soldiers < 100 ? (1, 3)
            : soldiers < 1000 ? (1, 9)
            : (3, 9);
        // The fixed seed gives the same men and the same small shifts at each repaint. Every call
        // draws the next number, so adding or reordering calls changes the figures that follow.
        var random = new Random(3);
        // Lines are filled from the front: a single line is row 2, the lowest and largest at scale
        // .51, and with no lines the loop starts at 3 and paints nobody.
        for (int row = 3 - lines; row < 3; row++)
        for (int man = 0; man < men; man++)
        {
            float x = 330 + man * (92 + row * 12) - row * 56 + random.Next(16);
            c.Save();
            c.Translate(x, size.Y - 330 + row * 62 + random.Next(8));
            c.Scale(.34f + row * .085f);
            SoldierCustomization.Paint(c, random.Next(1, 6), random.Next(1, 11), 0, man % 4 == row ? 1 : 0);
            c.Restore();
        }
        c.Restore();
        Brush.Line(c, edge, 4, Theme.Outline);
        Brush.Line(c, r.Grown(-3), 12, 2.5f, Theme.Gold.Light, Theme.Gold.Dark);
    }
}
