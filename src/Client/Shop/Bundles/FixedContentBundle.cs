using System.Text.Json.Nodes;

namespace Vardholm.Client;

/// <summary>Several things for one price. The server fixes what they are.</summary>
public abstract class FixedContentBundle(UnifiedBundle look)
{
    /// <summary>The server's name for the offer.</summary>
    public string type = "";
    public RewardData rewards = new();

    /// <summary>One element per displayed reward, in display order.</summary>
    public List<RewardData> orderedRewards = [];

    public UnifiedBundle Look => look;
    public DateTime StartDate,
        EndDate;

    /// <summary>Percent off.</summary>
    public virtual int Discount { get; set; }

    /// <summary>What the goods cost singly; empty when that is not shown.</summary>
    public string BundleValue = "";

    /// <summary>As it stands on the button.</summary>
    public abstract string Price { get; }

    public string Title => Utils.Text(look.Name);

    /// <summary>In the place of the list of its goods; empty when that says enough.</summary>
    public string Description => look.Desc == "" ? "" : Utils.Text(look.Desc);

    /// <summary>The goods in the order of the server's text: one reward for each member.</summary>
    protected static List<RewardData> InOrder(JsonObject reward) =>
        [
            .. reward
                .Where(member => member.Key != "type")
                .Select(member => Json.Read<RewardData>(new JsonObject { [member.Key] = member.Value?.DeepClone() }.ToJsonString())),
        ];
}
