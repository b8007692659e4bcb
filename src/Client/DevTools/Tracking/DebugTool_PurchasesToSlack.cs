using System.Text;

namespace Vardholm.Client;

/// <summary>Keeps what happens to purchases, line by line, while a developer has it switched on.</summary>
public sealed class DebugTool_PurchasesToSlack : Component
{
    /// <summary>Preference: 1 while it is on.</summary>
    public const string DT_PURCHASE_ANALYSE = "DT_PURCHASE_ANALYSE";
    const string Header = "******* DEBUG_TOOL *** PURCHASE_ANALYSE *******\n";

    static readonly StringBuilder text = new(Header);
    static bool _isActive;
    readonly VHToggle toggle = new();

    public static string log => $"{text}";

    static Preferences preferences => hub.preferences;

    public Widget Layout() =>
        new Row
        {
            Gap = 14,
            Components = [this],
            Children =
            [
                new Label { Text = "Keep a log of purchases", Style = Theme.Small },
                toggle.Layout(),
                DevPanel.Act("Copy the log", () => Scene.Device.Clipboard = log, "CopyPurchases"),
            ],
        };

    protected override void OnSetUp()
    {
        text.Clear().Append(Header);
        toggle.callback = Switch;
        toggle.isOn = _isActive = preferences.Int(DT_PURCHASE_ANALYSE) == 1;
    }

    protected override void OnDestroy() => _isActive = false;

    static void Switch(bool on)
    {
        _isActive = on;
        preferences.Set(DT_PURCHASE_ANALYSE, on ? 1 : 0);
    }

    public static void Track(string value)
    {
        if (_isActive)
            Line($"{DateTime.Now} : {value}");
    }

    /// <summary>Receipts and tokens are worth money and stay out of it.</summary>
    public static void Track(string value, VHRequestInfo request)
    {
        if (!_isActive)
            return;
        Track(value);
        Line($"   -> endPoint = {request.endPoint}");
        Line($"   -> body = {(request.Secret ? "(secret)" : request.body ?? "Null")}");
    }

    /// <param name="product">None when the catalogue does not know what was bought.</param>
    public static void Track(string value, Purchase purchase, Product? product)
    {
        if (!_isActive)
            return;
        Track(value);
        Line("   args:");
        if (product == null)
        {
            Line("      Error: args.purchasedProduct = Null");
            return;
        }
        bool hasReceipt = purchase.Receipt != "";
        Line($"      -> receipt = {(hasReceipt ? "(secret)" : "Null")}");
        Line($"      -> transactionID = {(purchase.Id != "" ? purchase.Id : "Null")}");
        Line($"      -> definition.id = {product.Offer.Key}");
        Line($"      -> definition.storeSpecificId = {product.Offer.StoreId}");
        Line("      -> definition.payout = Null"); // the game server alone knows what a purchase brings
        Line("      -> availableToPurchase = True"); // what is not for sale is not in the catalogue
        Line($"      -> hasReceipt = {hasReceipt}");
    }

    static void Line(string line) => text.Append(line).Append('\n');
}
