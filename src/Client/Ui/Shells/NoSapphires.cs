namespace Vardholm.Client;

/// <summary>The way to the shop for whoever cannot pay.</summary>
public static class NoSapphires
{
    /// <param name="back">To what was to be bought, where that is more than a screen.</param>
    public static void Offer(Action? back = null) =>
        hub.popup.Set(
            Utils.Text("VH_NOSAPH_TEXT"),
            Utils.Text("VH_NOSAPH_BTN"),
            back == null ? hub.uiManager.GoToShop : () => hub.uiManager.GoToShop(back),
            VHPopUpType.MONET,
            Utils.Text("VH_NOSAPH_TITLE"),
            true
        );
}
