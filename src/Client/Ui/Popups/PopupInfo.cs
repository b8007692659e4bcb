namespace Vardholm.Client;

/// <summary>A dialog that is shown or waits.</summary>
public sealed class PopupInfo(string question, VHPopUpType visu)
{
    public readonly string question = question;
    public readonly VHPopUpType visu = visu;

    public string title { get; init; } = "";

    /// <summary>Without a text there is no such button.</summary>
    public string btnYesText { get; init; } = "";
    public string btnNoText { get; init; } = "";
    public Action? yesCallBack { get; init; }
    public Action? noCallBack { get; init; }

    /// <summary>A tap beside the dialog closes it.</summary>
    public bool closeOnExitClick { get; init; }

    /// <summary>Yes quits, restarts or leads out of the game: no stray click may do that, and it is red where there is a choice or a warning.</summary>
    public bool mustBeMeant { get; init; }

    /// <summary>Something was told, and there is nothing to choose.</summary>
    public bool IsPlain => animation != null || btnYesText != "" && btnNoText == "" && !mustBeMeant;

    /// <summary>The question is about what the map shows: it stands aside and leaves the map bright.</summary>
    public bool showsMap { get; init; }

    /// <summary>Of what the question is about.</summary>
    public Widget? picture { get; init; }

    /// <summary>What the shop keeper does; none for a plain dialog.</summary>
    public string? animation { get; init; }
}
