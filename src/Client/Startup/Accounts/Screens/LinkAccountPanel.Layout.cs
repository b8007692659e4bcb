/*
 * Lays out the choice between two accounts as two cards side by side in one window. The cards are
 * made with their fixed texts and buttons, and Setup later fills in player, league and action
 * through Show. Both tweens hang on the same stack as the panel, so they fade the whole screen,
 * dimmed background included.
 */
namespace Vardholm.Client;

partial class LinkAccountPanel
{
    /// <summary>
    /// The cards differ in the kind of button as well as in text, so the button is handed in: plain
    /// for going back to the old account, gold for linking the current one.
    /// </summary>
    readonly AccountCard oldAccount =
            new("VH_ACCOUNTS_OLD", "VH_ACCOUNTS_OLD_TEXT", new PlainButton { Name = "RestoreOldAccountButton", Key = "VH_ACCOUNTS_RESTORE" }),
        currentAccount =
            new("VH_ACCOUNTS_CURRENT", "VH_ACCOUNTS_CURRENT_TEXT", new GoldButton { Name = "LinkCurrentAccountButton", Key = "VH_ACCOUNTS_LINK" });
    /// <summary>
    /// Closing runs from alpha 1 to 0 and is set to deactivate at its end. That is why Back starts
    /// this tween and does not switch the node off itself.
    /// </summary>
    readonly VHTweenCanvasGroupAlpha tweenAnim_Open = new() { activateAtStart = true },
        tweenAnim_Close =
            new()
            {
                startAlpha = 1,
                finalAlpha = 0,
                desactivateAtFinished = true,
            };

    public Widget Layout() =>
        new Stack
        {
            Name = "LinkAccountPanel",
            Active = false,
            Components = [this, tweenAnim_Open, tweenAnim_Close],
            Children =
            [
                new Panel { Look = Looks.Dim },
                new Window
                {
                    TitleKey = "VH_ACCOUNTS_TITLE",
                    Width = 1240,
                    Height = 0,
                    Back = Back,
                    Page = new Column
                    {
                        Gap = 24,
                        Children = [new Prose("VH_ACCOUNTS_TEXT"), new Row { Gap = 24, Children = [oldAccount, currentAccount] }],
                    },
                },
            ],
        };

    /// <summary>One of the two: its league, its player, and what choosing it means.</summary>
    sealed class AccountCard : Card
    {
        readonly Icon league = new("", 110);
        readonly Label name = new() { Style = Theme.Heading, Align = .5f };
        readonly ActionButton choose;

        public AccountCard(string heading, string text, ActionButton choose)
        {
            // Both cards grow by the same amount and so share the row evenly.
            Grow = 1;
            this.choose = choose;
            Add(
                new Column
                {
                    Margin = 24,
                    Gap = 12,
                    Children =
                    [
                        new Label
                        {
                            Key = heading,
                            Style = Theme.Small,
                            Align = .5f,
                        },
                        league,
                        name,
                        new Label
                        {
                            Key = text,
                            Style = Theme.Body,
                            Align = .5f,
                            Lines = 3,
                            Height = 108,
                        },
                        choose,
                    ],
                }
            );
        }

        /// <summary>
        /// Until this has run, the card has no league icon, no player name and no action on its
        /// button. The action is assigned and not added, so a later Setup replaces the earlier
        /// choice.
        /// </summary>
        public void Show(string player, LeagueScriptable of, Action chosen)
        {
            name.Text = Markup.Plain(player);
            league.Name = of.leagueIconSprite;
            choose.Clicked = chosen;
        }
    }
}
