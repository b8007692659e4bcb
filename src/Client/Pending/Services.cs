namespace Vardholm.Client;

// What the rest of the client needs of tracking, notifications and other outside services until src/Client/Services has it.

public sealed class VHTrackingManager
{
    public void Init() { }

    public enum Tracker
    {
        All,
    }

    public void Track(Tracker tracker, string key, double value = 0) { }

    /// <summary>The device's advertising id. It is never asked for.</summary>
    public static string advertisingID => "";

    public void TrackTutorial(string name, string value) { }

    public void SendTrackOnboarding(string step) { }

    public void SendDDNAApplicationStart() { }

    public void SendDDNATracking(string e) { }

    public void SendTrackingLevelUp(int level) { }

    public void SendDDNAExpSelect(string first, string second, string chosen, int rerollCost, int launchCost) { }

    public void SendDDNAExpRez(int seconds, int price) { }

    public void SendDDNAExpAcc(int seconds, int price) { }

    public void SendDDNAExpReturn(int seconds, int life) { }

    public void SendHarvestEvent(int step, bool advisor) { }

    public void SendDDNAAdClickTracking(string e, string advert) { }

    public void SendDonsTracking() { }

    public void SendTrackingGetInGameMessage(string name, int type, RewardData? received) { }

    public void TrackIAPSapphirEvent(IAPInfo price, string transaction) { }

    public void RecordIapTransaction(Product product, RewardData received) { }

    public void RecordSoftTransaction(string name, RewardData received) { }

    public void RecordSoftTransaction(string name, int price, VC currencyPrice, RewardData received) { }

    public void SendDDNAUpgradeItem(InventoryItemData item, int price) { }

    public void SendDDNAUpgradeGem(GemDataJson gem) { }

    public void SendQuestClan(int step) { }

    public void SendDDNAGPE(string gpeName, int claimStep) { }

    public void SendTrackSaphPurchase(string name, int sapphires, int skydust) { }

    public void SendTrackingMarauderAttack(int troops, int marauderLevel, int distanceCityMar, int playerLevel, int percFearless, int ratioReward) { }

    public void SendTrackingMarauderAttackEnergy(int supplies) { }

    public void SendTrackingRefillEnergy(int sapphires, int gained, int now) { }
}

/// <summary>What was paid with.</summary>
public enum VC
{
    Sapphire,

    /// <summary>Vouchers for expeditions.</summary>
    Exp_Rrl,
    Exp_Sta,
    Exp_Res,
    Exp_Acc,
}

public sealed class VHAdjust : Component
{
    public void InitManuallyAdjust(NetworkData network, bool production) { }
}

public static class VHDeltaDNA
{
    public static void StartSDK(string userId) { }
}

/// <summary>Notes that a crash report carries.</summary>
public sealed class CustomMetaDataManager : Component
{
    public void SetEnvironment(string text) { }

    public void SetLastFocused(string text) { }
}

public sealed class RatingController : Component
{
    /// <summary>A box has just been opened: a good moment to ask.</summary>
    public bool HasOpenedChest;

    /// <summary>So is the first purchase.</summary>
    public bool HasMadeFirstIAP;
}

public sealed class DeepLinkManager : Component
{
    public void Init() { }
}

public sealed class VhWebViewPanel : Component
{
    public bool IsOpen => false;

    public void Open() => GameManager.instance!.popup.Set(503, VHPopupAction.Restart);
}

/// <summary>The help desk. Its fields travel with each letter to the support.</summary>
public sealed class ZendeskMain : Component
{
    public readonly Dictionary<string, string> hiddenFields = [];

    /// <summary>There is somebody to write to.</summary>
    public bool IsOpen => false;

    public void OpenSupport(string category) { }

    public void SetAnonymousIdentity(string email, string username) { }
}

public sealed class NoAdverts : IAdverts
{
    public bool Ready => false;

    public Task<bool> Load(string placement) => Task.FromResult(false);

    public Task<AdvertEnd> Show(string placement) => Task.FromResult(AdvertEnd.Failed);
}
