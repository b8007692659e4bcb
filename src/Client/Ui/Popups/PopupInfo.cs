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

    /// <summary>What the shop keeper does; none for a plain dialog.</summary>
    public string? animation { get; init; }
}
