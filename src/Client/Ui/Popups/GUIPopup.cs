/*
 * Turns a PopupInfo into one dialog that is used again for every question. Layout ties this
 * component to the dialog, and Set then overwrites the heading, text, picture, buttons and place
 * before it opens it. Both buttons are made anew in each Set, so read yesBtn and noBtn afresh
 * instead of keeping them.
 */
namespace Vardholm.Client;

/// <summary>The plain view of a dialog.</summary>
public sealed class GUIPopup : Component
{
    readonly Dialog dialog = new() { Name = "Popup", Active = false };

    public ActionButton yesBtn { get; private set; } = new GoldButton();
    public ActionButton noBtn { get; private set; } = new PlainButton();

    public Widget Layout()
    {
        dialog.Add(this);
        return dialog;
    }

    public void Set(PopupInfo info, Action yesAction, Action noAction)
    {
        var look = PopupVisu.Of(info.visu);
        (dialog.Kind.Icon, dialog.Kind.Face) = (look.Icon, look.Face);
        // A MONET dialog keeps its own heading even when it has a no button.
        bool asks = info.btnNoText != "" && info.visu != VHPopUpType.MONET;
        // A title that only repeats the question gives way to the general heading, so the same
        // words do not stand there twice.
        dialog.Heading.Text =
            info.title is not "" && info.title != info.question ? info.title : Utils.Text(asks ? "VH_POPUP_QUESTION" : look.HeadingKey);
        dialog.Text.Text = info.question;
        dialog.Picture = info.picture;
        noBtn = new PlainButton { Name = "PopupNo", Text = info.btnNoText };
        // The first match wins: a MONET dialog that must be meant and can be refused gets the
        // DangerButton, not the PriceButton.
        yesBtn = info.visu switch
        {
            _ when info.mustBeMeant && (info.btnNoText != "" || info.visu == VHPopUpType.WARNING) => new DangerButton { Name = "PopupYes" },
            VHPopUpType.MONET => new PriceButton { Name = "PopupYes" },
            VHPopUpType.ERROR => new GoldButton { Name = "PopupYes" },
            _ => new YesButton { Name = "PopupYes" },
        };
        (yesBtn.Text, yesBtn.Clicked) = (info.btnYesText, yesAction);
        // No comes before yes, and a button without a text is left out, so the list may be empty.
        List<ActionButton> buttons = [];
        if (info.btnNoText != "")
        {
            noBtn.Clicked = noAction;
            buttons.Add(noBtn);
        }
        if (info.btnYesText != "")
            buttons.Add(yesBtn);
        dialog.Buttons = buttons;
        (dialog.Anchor, dialog.Margin) = info.showsMap ? (Anchor.Right, Theme.Margin) : (Anchor.Centre, 0);
        dialog.Opens();
    }
}
