/*
 * Gives callers of the shop types to hold and methods to call whose bodies are empty, so a call
 * such as SetPositionTo("advisor") from the advisors' screen returns at once and changes nothing.
 * The one piece of state is maxBundleIDBought, which starts at 0.
 */
namespace Vardholm.Client;

// What the rest of the client needs of the shop until src/Client/Shop has it.

public sealed class ShopController : Component
{
    public void RenewAboSocket(string reward) { }

    public void Init() { }
}

public sealed class BundlesManager : Component
{
    public int maxBundleIDBought;

    public void Initialize() { }

    public void SetupProgressiveBundles(string text) { }

    public void SetupOneTimeBundle(string text) { }

    public void SetupPromoBundle(string text) { }
}

public sealed class ShopLiveOpsManager : Component
{
    public void Init() { }
}

public sealed class ProgressiveBundleUIGButton : Component
{
    public void Init() { }
}

public sealed class ShopPanel : Component
{
    public void SetPositionTo(string key) { }
}

public sealed class PopUpPromo : Component
{
    public void ShowPopUp() { }

    public void CheckPromoMotivNotif() { }
}
