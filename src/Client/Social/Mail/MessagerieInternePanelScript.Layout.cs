/*
 * Builds the mail window and fills its right side with the open letter. Layout stacks two layers,
 * the pile with the open letter and a picture for an empty mailbox, of which Refresh shows one.
 * FillMessage ends each Refresh that finds letters, and may lead back to it through mail.Read.
 * Layout has to run before both, as it sets the fields that start as null.
 */
namespace Vardholm.Client;

partial class MessagerieInternePanelScript
{
    readonly ListPage list = new() { Grow = 1 };
    readonly YesButton claimAllBTN = new()
    {
        Name = "TakeAllGifts",
        Key = "VH_MAIL_TAKEALL",
        Icon = "gift",
        Grow = 1,
    };
    readonly PlainButton deleteAllBTN = new()
    {
        Name = "TidyUp",
        Key = "VH_MAIL_TIDY",
        Icon = "bin",
        Grow = 1,
        Components = [new Hint { Key = "VH_MAIL_TIDYTEXT" }],
    };
    readonly Medallion refreshBTN = new("refresh", 76) { Name = "RefreshMail", Face = Theme.Walnut };
    readonly PlainButton askAgainBTN = new()
    {
        Name = "AskForMail",
        Key = "VH_MAIL_ASK",
        Icon = "refresh",
        Anchor = Anchor.Centre,
    };

    // The open letter.
    readonly Label msgTitleTMP = new() { Style = Theme.Heading.At(42), Lines = 2 };
    readonly Label msgAuthorTMP = new() { Style = Theme.Small.At(28) };
    readonly Label msgMessageTMP = new() { Style = Theme.Body.At(32), Lines = 0 };
    readonly Label rewardTradKey = new() { Style = Theme.Heading.At(30) };
    readonly AutoRewardGenerator rewardGenerator = new() { TileSize = 120 };
    readonly Stack seal = new() { Width = 116, Height = 116 };
    readonly GoldButton claimBTN = new()
    {
        Name = "TakeGift",
        Key = "VH_MAIL_TAKE",
        Icon = "gift",
        Size = ButtonSize.Large,
    };
    readonly PlainButton deleteBTN = new()
    {
        Name = "BurnLetter",
        Key = "VH_MAIL_BURN",
        Icon = "bin",
        Anchor = Anchor.Right,
    };
    readonly Scroll text = new() { Grow = 1, Bar = Looks.ScrollBar };
    Column rewardGO = null!;
    Widget noMsg = null!,
        messageContent = null!;
    Panel letter = null!;

    public Widget Layout()
    {
        text.Add(new Column { Children = [msgMessageTMP] });
        // Must be set before Letter() runs, which puts rewardGO among its children.
        rewardGO = new() { Gap = 12, Children = [rewardTradKey, rewardGenerator] };
        letter = new() { Grow = 1, Children = [Letter()] };
        messageContent = new Row
        {
            Gap = 32,
            Children =
            [
                new Column
                {
                    Width = 620,
                    Gap = 12,
                    Children = [list, new Row { Gap = 12, Children = [claimAllBTN, deleteAllBTN, refreshBTN] }],
                },
                letter,
            ],
        };
        return new Window
        {
            Name = "MailPanel",
            Active = false,
            TitleKey = "VH_HUD_MAIL",
            Close = Ways.Close,
            Components = [this, new Door(Screen.InternalMessage)],
            Page = new Stack { Children = [messageContent, noMsg = Nothing()] },
        };
    }

    Sheet Letter()
    {
        var heading = new Column
        {
            Grow = 1,
            Align = .5f,
            Children = [msgTitleTMP, msgAuthorTMP],
        };
        return new()
        {
            Children =
            [
                new Column
                {
                    Margin = 40,
                    Gap = 12,
                    Children = [new Row { Gap = 20, Children = [heading, seal] }, new Rule(), text, rewardGO, claimBTN, deleteBTN],
                },
            ],
        };
    }

    /// <summary>
    /// Shown when there are no letters. It has a button of its own for asking again, since
    /// refreshBTN is hidden with the rest of messageContent.
    /// </summary>
    Column Nothing() =>
        new()
        {
            Gap = 20,
            Align = .5f,
            Children =
            [
                new Vista(
                    Vista.Mood.Night,
                    ("place-town", .82f, .58f, .44f),
                    ("skills", .12f, .66f, .42f),
                    ("skills", .24f, .74f, .3f),
                    ("watcher", .5f, .46f, .4f),
                    ("wall", .5f, .8f, .46f)
                )
                {
                    Width = 900,
                    Height = 440,
                    Anchor = Anchor.Centre,
                },
                new Label
                {
                    Key = "VH_MAIL_NONE",
                    Style = Theme.Heading.At(42),
                    Align = .5f,
                },
                new Label
                {
                    Key = "VH_MAIL_NONETEXT",
                    Style = Theme.Body.At(30).In(Theme.InkSoft),
                    Align = .5f,
                },
                askAgainBTN,
            ],
        };

    void FillMessage(MessagerieInterneMsg msg)
    {
        // True for an unread letter whose g is null or empty: a null g makes the left side null,
        // which also differs from false. Read marks the letter used and sets off Refresh, so an
        // inner call fills the letter in and this one stops. It goes no deeper, as isUsed is true
        // by then.
        if (msg.g?.IsEmpty() != false && !msg.isUsed)
        {
            mail.Read(msg._id); // comes back here
            return;
        }
        var when = Utils.ShortDate(msg.GetDate());
        msgTitleTMP.Text = LetterWords.Text(msg.s);
        msgAuthorTMP.Text = string.Join(" · ", new[] { LetterWords.From(msg), when }.Where(part => part != ""));
        // Set only when the words differ, so a refresh of the same letter leaves the player where
        // he had scrolled to.
        if (msgMessageTMP.Text != LetterWords.Text(msg.b))
            (msgMessageTMP.Text, text.Position) = (LetterWords.Text(msg.b), 0);
        seal.DestroyChildren();
        var open = LetterWords.Seal(msg, 116);
        // Seal leaves the wax whole while a gift waits; the open letter is drawn broken all the
        // same, and only its card on the pile stays whole.
        open.Broken = true;
        seal.Add(open);
        rewardGO.Active = msg.g != null;
        if (msg.g != null)
            rewardGenerator.Setup(msg.g);
        // With 150 saphirs not yet taken, the title is VH_REWARDS, the tiles are at full strength
        // and only claimBTN shows. Once they are taken, the title is VH_REWARD_CLAIMED, the tiles
        // fade to .55 and only deleteBTN shows.
        rewardTradKey.Key = msg.HasGift ? "VH_REWARDS" : "VH_REWARD_CLAIMED";
        rewardGenerator.Opacity = msg.HasGift ? 1 : .55f;
        (claimBTN.Active, deleteBTN.Active) = (msg.HasGift, !msg.HasGift);
    }
}
