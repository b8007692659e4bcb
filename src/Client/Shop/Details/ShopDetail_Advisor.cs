/*
 * Offers the hire of one advisor for a number of days, paid in sapphires. ShopDetailPanel sends
 * Order, passes the answer to Receive, celebrates Ware and then runs Then, which matters for the
 * watcher alone. Receive stores the end date from the answer through End, and Facts reads the same
 * date to tell a first hire from a longer one. The static key methods build the names of texts
 * from one table, so they also serve callers that have no offer.
 */
namespace Vardholm.Client;

/// <summary>An advisor for some days.</summary>
public sealed class ShopDetail_Advisor(AdvisorOffer offer) : ShopDetail(offer.Price)
{
    /// <summary>What the books write, whatever the length.</summary>
    const int Booked = 30;

    /// <summary>
    /// An advisor without an entry here makes every text key throw, while the switches below treat
    /// any advisor they don't name as the harvester. A new advisor therefore needs a line here and
    /// a case in each switch.
    /// </summary>
    static readonly Dictionary<Advisor, string> keys = new()
    {
        [Advisor.WeaponMaster] = "WEAPONMASTER",
        [Advisor.Commander] = "COMMANDER",
        [Advisor.Watcher] = "WATCHER",
        [Advisor.Harvester] = "HARVESTER",
    };

    public static string NameKey(Advisor who) => $"VH_{keys[who]}";

    /// <summary>Of him in person: "The commander".</summary>
    public static string Key(Advisor who) => $"VH_ADVISORS_{keys[who]}";

    public static string FactKey(Advisor who, int number) => $"{Key(who)}_FACT{number}";

    /// <summary>What he is hired for.</summary>
    public static string Fact(Advisor who) =>
        who == Advisor.Watcher
            ? Utils.texts.Format("VH_WATCHER_PROTECHOUR", GameSettings.watcherProtectTime + Utils.Text("VH_HOURS"))
            : Utils.Text(FactKey(who, 1));

    public override string Title => Utils.texts.Format($"VH_{keys[offer.Who]}_FORXDAYS", offer.Days);

    public override VHRequestInfo Order
    {
        get
        {
            // The server is told the pack alone. Days only fills the texts here, so the two have
            // to agree in the offer.
            var body = BodyHelper.Object(("pack", offer.Pack));
            return offer.Who switch
            {
                Advisor.WeaponMaster => VHApi.HireWeaponMaster(body),
                Advisor.Commander => VHApi.HireCommander(body),
                Advisor.Watcher => VHApi.HireWatcher(body),
                _ => VHApi.HireRecolter(body),
            };
        }
    }

    public override string Transaction =>
        offer.Who switch
        {
            Advisor.WeaponMaster => "weaponMaster",
            Advisor.Commander => "commander",
            Advisor.Watcher => "watcher",
            _ => "recolter",
        };

    /// <summary>
    /// The weapon master is spelled out because lower-casing the enum name would give
    /// "weaponmaster", without the hyphen. The others come straight from it: Commander becomes
    /// "commander".
    /// </summary>
    public override string Ware => offer.Who == Advisor.WeaponMaster ? "weapon-master" : $"{offer.Who}".ToLowerInvariant();

    public override Widget Picture() => offer.Who == Advisor.Watcher ? Night() : new AdvisorPortrait(offer.Who, 540);

    /// <summary>How much of the day the watcher guards; from which hour, the player says later.</summary>
    static Stack Night()
    {
        const int evening = 22;
        return new()
        {
            Width = 560,
            Height = 560,
            Children =
            [
                new Drawing(
                    (c, size) => DayDial.Draw(c, new(size.X / 2, size.Y / 2), 262, evening, GameSettings.watcherProtectTime, evening, awake: true)
                ),
                new AdvisorPortrait(Advisor.Watcher, 230) { Anchor = Anchor.Centre },
            ],
        };
    }

    /// <summary>
    /// The watcher gets an extra line with his hours, since Fact gives them in place of his first
    /// fact. For the others Fact is that first fact, and adding it here would show it twice.
    /// </summary>
    public override IEnumerable<Widget> Facts() =>
        [
            ShopParts.Named(Key(offer.Who) + "_TEXT", Theme.Body.At(32), 0, 4),
            new Rule(),
            .. offer.Who == Advisor.Watcher ? [Point("shield", Fact(offer.Who))] : Array.Empty<Widget>(),
            Point("check", Utils.Text(FactKey(offer.Who, 1))),
            Point("check", Utils.Text(FactKey(offer.Who, 2))),
            Point("calendar", Serves()),
        ];

    /// <summary>Days add up for whoever serves already.</summary>
    string Serves() =>
        End(offer.Who) > Utils.dateNow
            ? Utils.texts.Format("VH_SHOP_SERVES_ALREADY", Utils.TimeUtils(End(offer.Who)))
            : Utils.texts.Format("VH_SHOP_SERVES", offer.Days);

    /// <summary>Until when an advisor serves.</summary>
    public static ref DateTime End(Advisor who)
    {
        // Hands out the field itself, not a copy, so that Receive can assign to the call and
        // Serves can read by it. The default is the harvester's date.
        switch (who)
        {
            case Advisor.WeaponMaster:
                return ref me.dateWeaponMaster;
            case Advisor.Commander:
                return ref me.dateCommander;
            case Advisor.Watcher:
                return ref me.dateWatcher;
            default:
                return ref me.dateRecolter;
        }
    }

    public override RewardData? Receive(VHResponseInfo answer)
    {
        // Without a readable date the player's own stays as it was, and the null makes the panel
        // skip its record of the transaction.
        if (!WireDate.TryRead(answer.Read<DateReponseWM>()?.date, out var end))
            return null;
        // The answer holds the final date, so nothing is added up here. It is set before the event
        // below, whose listeners may read it.
        End(offer.Who) = end;
        hub.vhTracking.Track(Tracker.All, "BUY_" + Transaction.ToUpperInvariant());
        if (offer.Who == Advisor.WeaponMaster)
        {
            UIEventManager.TriggerEvent(Events.UpdateInventoryBtn);
            hub.inventoryData.SetPreferedItems();
        }
        // This reward is for the record of the transaction, not for display: a weapon master hired
        // for 7 days is still written as wmDay = 30.
        return offer.Who switch
        {
            Advisor.WeaponMaster => new() { wmDay = Booked },
            Advisor.Commander => new() { coDay = Booked },
            Advisor.Watcher => new() { waDay = Booked },
            _ => new() { reDay = Booked },
        };
    }

    /// <summary>A new watcher asks for his hours.</summary>
    public override void Then()
    {
        if (offer.Who == Advisor.Watcher)
            hub.gameData.OnGetWatcher();
    }

    sealed class DateReponseWM
    {
        public string date = "";
    }
}
