namespace Vardholm.Client;

/// <summary>The way to the shop for whoever cannot pay.</summary>
public static class NoSapphires
{
    public static void Offer(int price) =>
        GameManager.instance!.popup.Set(
            Utils.texts.Format("VH_NOSAPH_TEXT", price),
            Utils.Text("VH_NOSAPH_BTN"),
            GameManager.instance.uiManager.GoToShop,
            VHPopUpType.MONET,
            "",
            true
        );
}
