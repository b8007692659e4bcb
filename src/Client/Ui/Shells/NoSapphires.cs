namespace Vardholm.Client;

/// <summary>The way to the shop for whoever cannot pay.</summary>
public static class NoSapphires
{
    public static void Offer() =>
        GameManager.instance!.popup.Set(
            Utils.Text("VH_NOSAPH_TEXT"),
            Utils.Text("VH_NOSAPH_BTN"),
            GameManager.instance.uiManager.GoToShop,
            VHPopUpType.MONET,
            "",
            true
        );
}
