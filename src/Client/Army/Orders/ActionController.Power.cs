namespace Vardholm.Client;

/// <summary>What the orders to all around the acting city have in common. The commander gives them without a question, and for nothing.</summary>
public sealed partial class ActionController
{
    /// <summary>An order of that kind is on its way to the server, or was a moment ago.</summary>
    public bool powerScoutForceOff,
        powerGroupForceOff;

    static bool IsCommanderOn => gameData.player.IsCommanderOn;

    static bool CanPay(int price)
    {
        bool can = IsCommanderOn || Utils.CanIBuy(price);
        if (!can)
            NoSapphires.Offer();
        return can;
    }

    /// <summary>Known cities around a place, not the one that stands there.</summary>
    static IEnumerable<CityData> Around(Loc place, int distance) =>
        Hex.Area(place, distance).Where(at => at != place).Select(gameData.GetCity).OfType<CityData>();

    /// <summary>The map shows how far the order reaches while the player thinks about it.</summary>
    /// <param name="pose">The event that shows where the commander acts.</param>
    void Propose(string question, string title, int price, int distance, List<CityData> cities, string pose, Action<List<CityData>> give)
    {
        if (!IsCommanderOn)
        {
            hub.areaMeshCreator.Build(currentCity!.cubePosition, distance);
            hub.camController.ShowAround(currentCity.worldPosition, (distance + 1) * Hex.Step);
            hub.popup.Ask(
                new(Utils.texts.Format(question, price, cities.Count), VHPopUpType.MONET)
                {
                    title = Utils.Text(title),
                    btnYesText = Utils.Text("VH_YES"),
                    btnNoText = Utils.Text("VH_NO"),
                    yesCallBack = () =>
                    {
                        HideReach();
                        give(cities);
                    },
                    noCallBack = HideReach,
                    showsMap = true,
                }
            );
            return;
        }
        UIEventManager.TriggerEvent(Events.CommandAnim);
        UIEventManager.TriggerEvent(pose);
        give(cities);
    }

    static void HideReach()
    {
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.HideAreaOfEffet));
        hub.camController.EndShowAround();
    }

    /// <summary>None without a road: it would have the whole order refused.</summary>
    static T? Leg<T>(CityData from, CityData to, T leg)
        where T : PowerLeg
    {
        if (hub.pathController.GetPathFinding(from.cubePosition, to.cubePosition, false) is not { } way)
            return null;
        (leg.length, leg.path) = (way.Length, HexPath.Reduce(way));
        return leg;
    }

    /// <summary>The armies that set out; none when the order was refused or lost.</summary>
    static MultiMovementData? SetOut(VHResponseInfo? answer, string sound)
    {
        if (answer == null || !Accepted(answer))
            return null;
        UIEventManager.TriggerEvent(Events.AUDIO_FX, sound);
        return answer.Read<MultiMovementData>();
    }

    static void Pay(int sapphires, string purchase, string order)
    {
        if (IsCommanderOn)
            return;
        gameData.AddSapphir(-sapphires);
        hub.vhTracking.SendTrackSaphPurchase(purchase, sapphires, 0);
        hub.vhTracking.SendDDNATracking(order);
    }
}
