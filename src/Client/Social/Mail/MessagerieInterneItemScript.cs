/*
 * Shows one letter of the pile: the constructor only lays out the widgets, Setup then fills them
 * and may be called again for a newer state of the letter, and ShowAge alone renews the line with
 * sender and age.
 */
namespace Vardholm.Client;

/// <summary>A letter on the pile.</summary>
public sealed class MessagerieInterneItemScript : Card
{
    readonly Stack seal = new() { Width = 84 };
    readonly Label titleTMP = new() { Style = Theme.Strong },
        dateTMP = new() { Style = Theme.Small };
    readonly Icon rewardImg = new("gift", 60) { Anchor = Anchor.Right };

    public MessagerieInterneItemScript(MessagerieInterneMsg msg, Action<string> select)
    {
        this.msg = msg;
        Height = 126;
        Add(
            new Row
            {
                Margin = 18,
                Gap = 18,
                Children =
                [
                    seal,
                    new Column
                    {
                        Grow = 1,
                        Anchor = new(0, .5f),
                        Children = [titleTMP, dateTMP],
                    },
                    rewardImg,
                ],
            }
        );
        // Reads the property when clicked, not the constructor's argument, so the id is that of
        // the letter last set up.
        Add(new Button { Name = "Letter", Clicked = () => select(this.msg._id) });
    }

    public MessagerieInterneMsg msg { get; private set; }

    public void Setup(MessagerieInterneMsg msg, bool selected)
    {
        this.msg = msg;
        Chosen = selected;
        seal.DestroyChildren();
        seal.Add(LetterWords.Seal(msg, 84));
        titleTMP.Text = LetterWords.Text(msg.s);
        rewardImg.Active = msg.HasGift;
        ShowAge();
    }

    public void ShowAge()
    {
        var age = Utils.texts.Format("VH_DAGO", Utils.FormatDate2Infos(Utils.dateNow - msg.GetDate()));
        // Empty parts are dropped first, so a letter without a sender shows its age with no
        // separator before it.
        dateTMP.Text = string.Join(" · ", new[] { LetterWords.From(msg), age }.Where(part => part != ""));
    }
}
