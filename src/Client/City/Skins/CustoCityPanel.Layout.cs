/*
 * Builds the window in which the player picks a look for his cities: the preview with the actions
 * below it on the left, the list of looks on the right. Layout hangs the widgets held in the
 * fields into the window and ties both buttons to their handlers. RefreshContent fills the widgets
 * later and decides which of those under the preview are visible.
 */
namespace Vardholm.Client;

partial class CustoCityPanel
{
    readonly RTTScript cityPreviewIMG = new() { Margin = 20 };
    readonly ListPage contentT = new() { Width = 640, EmptyIcon = "tower" };
    readonly YesButton selectBTN = new()
    {
        Name = "EquipSkin",
        Key = "VH_SKINS_EQUIP",
        Size = ButtonSize.Large,
    };
    readonly PriceButton buyBTN = new() { Name = "BuySkin", Size = ButtonSize.Large };
    readonly Label worn = new()
    {
        Key = "VH_SKINS_EQUIPPED",
        Style = Theme.Heading,
        Align = .5f,
        Height = Theme.ButtonLarge,
    };

    /// <summary>
    /// The equip click reads selectedSkin when it happens, because the lambda captures the panel
    /// and not the number. Layout may therefore run before a look is selected.
    /// </summary>
    public Widget Layout()
    {
        (selectBTN.Clicked, buyBTN.Clicked) = (() => Run(() => OnSelectSkin(selectedSkin)), OnClickBuy);
        return new Window
        {
            Name = "CustoCityPanel",
            Width = 1560,
            Active = false,
            TitleKey = "VH_SKINS_TITLE",
            Close = Ways.Close,
            Components = [this, new Door(Screen.Custo)],
            Page = new Row
            {
                Gap = 24,
                Children =
                [
                    new Column
                    {
                        Grow = 1,
                        Gap = 16,
                        Children = [new Place("") { Grow = 1, Children = [cityPreviewIMG] }, selectBTN, buyBTN, worn],
                    },
                    contentT,
                ],
            },
        };
    }
}
