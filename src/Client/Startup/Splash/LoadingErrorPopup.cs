/*
 * Keeps the code of the loading step under way and, once loading fails, shows it in a dialog with
 * buttons to copy it, reach support or restart. SetCode runs all through loading while the dialog
 * is hidden; Show then writes the text from the last code set. Layout has to run first, as it
 * gives the buttons their actions.
 */
namespace Vardholm.Client;

/// <summary>Loading has failed: the code tells the support where, and the player can try again.</summary>
public sealed class LoadingErrorPopup : Component
{
    const string Unknown = "UY_1_01_U";
    readonly Dialog dialog = new()
    {
        Kind = { Icon = "warning", Face = Theme.Yellow },
        Heading = { Key = "VH_LOADING_ERROR_TITLE" },
        Width = 960,
    };

    readonly PlainButton copy = new() { Name = "CopyErrorButton" },
        help = new() { Name = "SupportButton", Key = "VH_LOADING_SUPPORT" };

    /// <summary>Of the step under way, or of the one that failed.</summary>
    public string Code { get; private set; } = Unknown;

    /// <summary>As the reports name it.</summary>
    public string CodeLabel => "Error Code: " + Code;

    public Widget Layout(Action copied, Action support, Action restart)
    {
        (copy.Clicked, help.Clicked) = (copied, support);
        // Added after the assignment above, so the label changes only once the copying has run.
        copy.Clicked += () => copy.Key = "VH_LOADING_COPIED";
        dialog.Buttons =
        [
            copy,
            help,
            new GoldButton
            {
                Name = "RestartButton",
                Key = "VH_RESTART",
                Clicked = restart,
            },
        ];
        return new Stack
        {
            Name = "LoadingErrorPopup",
            Active = false,
            Components = [this],
            Children = [new Panel { Look = Looks.Dim }, dialog],
        };
    }

    public void SetCode(string code)
    {
        Code = code;
        // A dialog already open is written again, or it would keep the old code.
        if (Node.Active)
            Show();
    }

    public void Show()
    {
        var texts = Scene.Texts;
        dialog.Text.Text = $"{texts["VH_LOADING_ERROR_TEXT"]}\n<b>{texts.Format("VH_LOADING_ERROR_CODE", Code.Trim())}</b>";
        // Undoes the label left by an earlier copy.
        copy.Key = "VH_LOADING_COPY";
        Node.Active = true;
    }
}
