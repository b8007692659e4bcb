/*
 * Builds the window in which a new player types a name or turns to restoring an account. Both
 * pages lie in one stack, and Turn keeps just one of them active. Layout connects the widgets to
 * the handlers, which read and write these same fields. It has to run before the window can react
 * to anything.
 */
namespace Vardholm.Client;

partial class UserNameInputField
{
    readonly Field userName_IF = new()
    {
        Name = "UserNameField",
        Style = Theme.Figure,
        Limit = 24,
        Height = 84,
        Width = 640,
        Anchor = Anchor.Top,
    };
    /// <summary>
    /// Holds the reason for a refusal, written by Refuse and emptied by Say when a name is proposed
    /// or accepted.
    /// </summary>
    readonly Label dialogueTMP = new()
    {
        Style = Theme.Small,
        Align = .5f,
        Lines = 2,
        Height = 72,
    };
    readonly GoldButton validate_Btn = new()
    {
        Name = "ValidateNameButton",
        Key = "VH_NAMECREATION_START",
        Size = ButtonSize.Large,
        Width = 420,
        Anchor = Anchor.Top,
    };
    readonly PlainButton login_Btn = new()
    {
        Name = "LoginButton",
        Key = "VH_NAMECREATION_RESTORE",
        Size = ButtonSize.Small,
        Width = 420,
        Anchor = Anchor.Top,
    };
    readonly PlainButton backBtn = new()
    {
        Name = "BackToNameButton",
        Key = "VH_NAMECREATION_BACK",
        Width = 420,
        Anchor = Anchor.Top,
    };
    readonly Button linkBtn = new() { Name = "TermsButton", Height = 56 };
    /// <summary>
    /// The restore page starts inactive, which is the state that Turn(restore: false) sets as well.
    /// </summary>
    readonly Column usernamePanel = new() { Gap = 16 },
        restoreAccountPanel = new() { Gap = 28, Active = false };

    public Widget Layout()
    {
        userName_IF.Changed = OnValueChanged;
        // The Enter key and the button lead to the same check. The text passed along is dropped,
        // because OnEndEdit reads the field itself.
        userName_IF.Entered = _ => OnEndEdit();
        validate_Btn.Clicked = OnEndEdit;
        login_Btn.Clicked = OpenRestoreAccountPanel;
        backBtn.Clicked = BackToUserNamePanel;
        linkBtn.Clicked = OpenTermsOfUse;
        linkBtn.Add(
            new Label
            {
                Key = "VH_NAMECREATION_TERMS",
                Style = Theme.Small,
                Strong = Theme.Mine,
                Align = .5f,
            }
        );
        Fill(usernamePanel, new Prose("VH_NAMECREATION_TEXT"), userName_IF, dialogueTMP, validate_Btn, linkBtn, new Rule(), login_Btn);
        Fill(restoreAccountPanel, new Prose("VH_RESTORE_TEXT"), new VHSocialConnectionButtons().Layout(), backBtn);
        restoreAccountPanel.Add(new RestoreAccountBackBtn { backBTN = backBtn });
        // This component sits on the Window itself, because Turn casts Node to Window to change
        // the title. Wrapping the window in another widget and moving the component there would
        // break that cast.
        return new Window
        {
            Width = 1000,
            Height = 0,
            Components = [this],
            Page = new Stack { Children = [usernamePanel, restoreAccountPanel] },
        };
    }

    /// <summary>
    /// Adds the rows in the order given, so the argument list is also the order of the column.
    /// </summary>
    static void Fill(Column page, params Widget[] rows)
    {
        foreach (var row in rows)
            page.Add(row);
    }
}
