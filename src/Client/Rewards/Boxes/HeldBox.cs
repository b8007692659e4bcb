namespace Vardholm.Client;

/// <summary>A kind of box in the player's treasury.</summary>
public sealed class HeldBox(BoxKind kind)
{
    static readonly Dictionary<string, RewardKind> rewards = RewardKinds.All.Where(reward => reward.Badge != "").ToDictionary(reward => reward.Step);

    public static readonly HeldBox[] All = [.. BoxKinds.All.Select(kind => new HeldBox(kind))];

    readonly RewardKind reward = rewards[kind.Type];

    public BoxKind Kind => kind;

    public Coffer Look => Array.Find(Coffer.All, box => box.Icon == reward.Icon)!;

    public string Name => Utils.Text(reward.NameKey);

    public int Count => reward.Stock!(me);

    /// <summary>By the name that the server and the supplies call it.</summary>
    public static HeldBox? Find(string type) => Array.Find(All, box => box.Kind.Type.Equals(type, StringComparison.OrdinalIgnoreCase));

    /// <summary>What came out of a box, or of all of its kind. None when the server did not open it; the player knows why.</summary>
    public static async Task<RewardData?> Open(string code, bool all)
    {
        var answer = await Orders.Give(VHApi.OpenLootBox(code, all), Codes.Refused);
        if (answer is { Granted: false } && await hub.dataService.ReadRecord())
            hub.popup.Tell(Utils.Text("VH_BOX_CHANGED"), VHPopUpType.WARNING);
        return answer?.Granted == true ? answer.Read<RewardData>() : null;
    }

    /// <summary>They are open: one, or all of the kind.</summary>
    public void Take(int boxes)
    {
        reward.Stock!(me) -= boxes;
        hub.notifUI.AddNotification(reward.Badge, -boxes);
        hub.notifUI.AddNotification(Badges.LootBox, -boxes);
    }
}
