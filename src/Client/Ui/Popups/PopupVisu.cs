namespace Vardholm.Client;

/// <summary>The look of a kind of dialog, and the heading of one without a title.</summary>
public sealed record PopupVisu(string Icon, Ramp Face, string HeadingKey)
{
    static readonly PopupVisu error = new("cross", Theme.Walnut, "VH_POPUP_ERROR");

    public static PopupVisu Of(VHPopUpType kind) =>
        kind switch
        {
            VHPopUpType.WARNING => new("warning", Theme.Yellow, "VH_CAUTION"),
            VHPopUpType.PLAYER => new("quill", Theme.Lacquer, "VH_INFORMATION"),
            VHPopUpType.MONET => new("sapphire", Theme.Blue, "VH_POPUP_MONET"),
            _ => error,
        };
}
