/*
 * Holds the fields of the own player's record under the server's short names; the Fill methods
 * translate them into MyPlayerData. The initial values matter, since a field that the JSON leaves
 * out keeps them. Those methods read several nested objects without a null check and so rely on
 * the instances made here.
 */
namespace Vardholm.Client;

/// <summary>The own player as the server describes it, with all that only its owner may know.</summary>
public sealed partial class MyPlayer : Player
{
    public string? m;
    public double x;
    public string? e;
    public string? p;
    public string? cD;
    public string? adD;
    public string? adSD;
    public int adAcc;
    public bool iap;
    public bool iapSa;
    public InventoryItem[]? iT;
    public PrivateInventory? piv;
    public int s;
    public Skill[]? sT;
    public int sTr;
    public int mMc;
    public ClanLeaveDate[]? cLl;
    public string? sbD;
    public string? mbD;
    public bool sB;
    public bool mB;
    public int pBI;
    /// <summary>
    /// Empty and not null, because FillPurchases reads its length; empty means that the bundle's
    /// date is derived from the account's creation.
    /// </summary>
    public string pBD = "";
    public int pB;
    public Dictionary<string, int> bundles = [];
    public JsonDailyQuest? dQ;
    public int wQ;
    public int cC;
    public bool cLg;
    public RatingData rating = new();
    public string? aD;
    public string? aCD;
    public Gpec gpec = new();
    public int gpeli = -1;
    public int tI;
    public DailyReward dR = new();
    public Dictionary<string, LiveOpsItemCounter> loiC = [];

    /// <summary>
    /// MakeInventory makes one owned item of each: k becomes its id, l its level and x its
    /// experience, and e puts it among the equipped ones.
    /// </summary>
    public sealed class InventoryItem
    {
        public int k;
        public int l;
        public int x;
        public bool e;

        /// <summary>The weapon master's categories, 0 to 3, that prefer this item.</summary>
        public int[] c = [];
        public GemDataJson[] g = [];
    }

    public sealed class PrivateInventory
    {
        public PlayerExpedition? eX;
    }

    public sealed class PlayerExpedition
    {
        public int[]? t;
        public string? s;
        public int start;
        public int reroll;
        public string? d;
        public int endStep;
    }

    /// <summary>
    /// One entry of the skill tree: k is the key and v the value stored under it.
    /// </summary>
    public sealed class Skill
    {
        public int k;
        public int v;
    }

    public sealed class ClanLeaveDate
    {
        public string c = "";
        public string d = "2020-01-01T00:00:00.000Z";
    }

    /// <summary>Counters of the game-play events.</summary>
    public sealed class Gpec
    {
        public long cqst;
        public long rstc;
        public long arch;
        public long rctr;
    }

    public sealed class DailyReward
    {
        public int i = -1;
        /// <summary>
        /// Worked out when the object is made: one day before now, so a record without a date does
        /// not look as if today's reward had been taken.
        /// </summary>
        public string d = Utils.DateToString(Utils.dateNow.AddDays(-1));
        public int c;
    }

    public sealed class LiveOpsItemCounter
    {
        public int daily;
        public int totalEvent;
    }
}
