/*
 * Checks a proposed or typed name in two stages, first by local rules and then by asking the
 * server whether it is free. Init starts a round with a proposal and a callback; OnEndEdit runs
 * the local check and sends the request; OnCheckIfUserNameIsAvaible judges the answer and hands
 * the name to the callback. The Blocked state of the button marks a request under way and is
 * shared by these steps.
 */
namespace Vardholm.Client;

/// <summary>Takes the new player's name, and says at once what is wrong with it.</summary>
public sealed partial class UserNameInputField : Component
{
    /// <summary>Preference: the player's name, for reports.</summary>
    public const string USER_NAME = "USER_NAME";

    /// <summary>
    /// CheckPseudoString returns one of these in place of a name, and OnEndEdit turns it into the
    /// text key of the refusal.
    /// </summary>
    public const string ERROR_SIZE = "*SizeError*",
        ERROR_SPECIAL_SYMBOL = "*SpecialSymbol*",
        ERROR_REPETITIVE_CHAR = "*ThreeCaracters*";

    Action<string>? OnUserNameValidate;
    /// <summary>
    /// Whether the text was edited since Init, for tracking only. Typing a letter and deleting it
    /// again still counts as a change.
    /// </summary>
    bool changeDefaultName;

    public void Init(string templateName, Action<string> onUserNameValidate)
    {
        OnUserNameValidate = onUserNameValidate;
        changeDefaultName = false;
        userName_IF.Text = templateName;
        // A proposal is stored before the player confirms it; an empty one leaves the stored name
        // as it was.
        if (templateName != "")
            hub.preferences.Set(USER_NAME, templateName);
        Say("");
        validate_Btn.Blocked = false;
        BackToUserNamePanel();
    }

    public void Focus() => userName_IF.Focus(select: true);

    public void OnValueChanged(string text)
    {
        changeDefaultName = true;
        userName_IF.Wrong = false;
    }

    public void OnEndEdit()
    {
        // Enter can arrive while a request is out, and this keeps it from sending a second one.
        if (validate_Btn.Blocked)
            return;
        var name = Utils.CheckPseudoString(userName_IF.Text);
        var error = name switch
        {
            ERROR_SIZE => "VH_NAMECREATION_TOOLONG",
            ERROR_SPECIAL_SYMBOL => "VH_NAMECREATION_SPECIALCHAR",
            ERROR_REPETITIVE_CHAR => "VH_NAMECREATION_SAMECHAR",
            _ => "",
        };
        if (error != "")
        {
            hub.vhTracking.TrackTutorial("NameError", name);
            Refuse(error);
            return;
        }
        // The field takes the name as the check returned it, because the answer's handler reads
        // the name back from there.
        userName_IF.Text = name;
        validate_Btn.Blocked = true;
        // A failed request only frees the button, so the player can try again and no refusal is
        // shown.
        hub.httpService.SendRequest(
            VHApi.CheckIfUserNameIsAvaible(name),
            answer => OnCheckIfUserNameIsAvaible(answer.dataAsText),
            VHService.Base,
            () => validate_Btn.Blocked = false
        );
    }

    /// <summary>An answer that says neither yes nor no leaves the choice open: the server looks again when it makes the player.</summary>
    public void OnCheckIfUserNameIsAvaible(string answer)
    {
        validate_Btn.Blocked = false;
        // Only an answer that parses as false refuses: "false" stops here, while "true", an empty
        // text or anything unreadable goes on.
        if (bool.TryParse(answer, out bool free) && !free)
        {
            Refuse("VH_NAMECREATION_TAKEN");
            hub.vhTracking.SendTrackOnboarding("TUTO00X");
            return;
        }
        Say("");
        hub.vhTracking.TrackTutorial("NameChoose", changeDefaultName ? "Yes" : "No");
        hub.vhTracking.SendTrackOnboarding("TUTO00A");
        OnUserNameValidate?.Invoke(userName_IF.Text);
    }

    /// <summary>Without a page of its own the game shows that of its account service.</summary>
    public static async void OpenTermsOfUse() => hub.Scene.Device.Open(await hub.gameInfo.TermsPage());

    public void OpenRestoreAccountPanel() => Turn(restore: true);

    public void BackToUserNamePanel() => Turn(restore: false);

    void Turn(bool restore)
    {
        (usernamePanel.Active, restoreAccountPanel.Active) = (!restore, restore);
        ((Window)Node).TitleKey = restore ? "VH_RESTORE_TITLE" : "VH_NAMECREATION_TITLE";
    }

    void Refuse(string key) => NameRules.Refuse(dialogueTMP, userName_IF, key);

    void Say(string fault) => NameRules.Tell(dialogueTMP, userName_IF, fault);
}
