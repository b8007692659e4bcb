/*
 * Builds the widgets of one channel and leaves their behaviour to the rest of the class. Layout
 * stacks two faces, the talk and the rules, of which ShowRules activates exactly one. Within the
 * talk, the picture for a quiet channel lies in the same stack as the message list and is switched
 * by Draw and Append. Layout has to run before anything that scrolls, draws or shows the rules,
 * because it fills the fields these use.
 */
namespace Vardholm.Client;

partial class ChatDisplay
{
    /// <summary>The server cuts off what is longer.</summary>
    const int LongestText = 200;

    /// <summary>
    /// Draw hands it one height per message and a function that builds a row from its index.
    /// Heights and messageList must therefore keep the same order and count, which is why Append
    /// adds to both.
    /// </summary>
    readonly LongList content = new() { Margin = 10 };
    /// <summary>
    /// Hidden while the list is within 60 of its end. OnUpdate switches it, and its badge counts
    /// what Append took in without following.
    /// </summary>
    readonly Medallion toLastMsgBtn = new("arrow-down", 76)
    {
        Name = "ToLastMessage",
        Face = Theme.Lacquer,
        Active = false,
    };
    readonly Field msgIF = new()
    {
        Name = "ChatInput",
        Grow = 1,
        Height = 76,
        Limit = LongestText,
    };
    readonly GoldButton sendMsgBtn = new()
    {
        Name = "SendMessage",
        Key = "VH_CHAT_SEND",
        Icon = "quill",
    };
    readonly YesButton rulesBtn = new()
    {
        Name = "AcceptRules",
        Key = "VH_CHAT_RULES_YES",
        Size = ButtonSize.Large,
        Width = 380,
        Anchor = Anchor.Centre,
    };
    /// <summary>
    /// OnUpdate shows this line for as long as the socket reports that it holds words back.
    /// </summary>
    readonly Label waiting = new()
    {
        Key = "VH_CHAT_WAITING",
        Style = Theme.Small.In(Theme.Loss),
        Align = .5f,
        Active = false,
    };
    /// <summary>
    /// Null until Layout has assigned them, despite their types; OnSetUp already reaches one of
    /// them through Draw.
    /// </summary>
    Scroll scrollRect = null!;
    Widget nothing = null!,
        rules = null!,
        talk = null!;

    /// <param name="beside">Stands between the input and its button.</param>
    public Widget Layout(Widget? beside = null)
    {
        msgIF.HintKey = type == ChatType.Clan ? "VH_CHAT_TOCLAN" : "VH_CHAT_TOALL";
        var input = new Row { Gap = 16, Children = [msgIF] };
        if (beside != null)
            input.Add(beside);
        input.Add(sendMsgBtn);
        talk = new Column
        {
            Gap = 12,
            Children =
            [
                new Stack
                {
                    Grow = 1,
                    Children =
                    [
                        nothing = Nothing(),
                        scrollRect = new Scroll { Children = [content], Bar = Looks.ScrollBar },
                        new Panel
                        {
                            Width = 100,
                            Height = 100,
                            Anchor = Anchor.BottomRight,
                            Move = new(-24, 0),
                            Children = [toLastMsgBtn],
                        },
                    ],
                },
                waiting,
                input,
            ],
        };
        return new Stack { Components = [this], Children = [talk, rules = Rules()] };
    }

    /// <summary>
    /// Visible only while messageList is empty; the first appended message hides it.
    /// </summary>
    Column Nothing() =>
        new()
        {
            Gap = 16,
            Width = 680,
            Anchor = Anchor.Centre,
            Children =
            [
                new WaxSeal(type == ChatType.Clan ? "clan" : "chat", 150) { Wax = Theme.Blue, Anchor = Anchor.Centre },
                new Prose(type == ChatType.Clan ? "VH_CHAT_CLANQUIET" : "VH_CHAT_QUIET"),
            ],
        };

    /// <summary>
    /// Built for both kinds of channel but hidden at first. ShowRules brings it up only in the
    /// global one, as long as the stored preference is 0; rulesBtn sets that to 1 and thereby
    /// brings back the talk.
    /// </summary>
    Column Rules() =>
        new()
        {
            Active = false,
            Gap = 26,
            Align = .5f,
            Anchor = Anchor.Centre,
            Width = 760,
            Children =
            [
                new WaxSeal("chat", 190) { Wax = Theme.Blue, Anchor = Anchor.Centre },
                new Label
                {
                    Key = "VH_CHAT_RULES",
                    Style = Theme.Heading.At(42),
                    Align = .5f,
                },
                new Rule(),
                Rule("heal", "VH_CHAT_RULES_KIND"),
                Rule("lock", "VH_CHAT_RULES_SECRETS"),
                Rule("mute", "VH_CHAT_RULES_MUTE"),
                rulesBtn,
            ],
        };

    static Row Rule(string icon, string key) =>
        new()
        {
            Gap = 20,
            Children =
            [
                new Icon(icon, 56),
                new Label
                {
                    Key = key,
                    Style = Theme.Body.At(30),
                    Lines = 2,
                    Grow = 1,
                    Anchor = new(0, .5f),
                },
            ],
        };
}
