namespace Vardholm.Client;

/// <summary>Armies on their way, however the client hears of them.</summary>
partial class DataService
{
    /// <param name="isNews">Not of a session's first answer: the player is told of new attacks.</param>
    public async Task SyncMovements(MultiMovementData[] outgoing, MultiMovementData[] incoming, bool isNews = false)
    {
        await Store.GetMovementMissingData(outgoing, incoming);
        foreach (var record in outgoing)
            TakeOwn(record);
        foreach (var record in incoming)
            TakeForeign(record, isNews);
        hub.actionController.CreateAllSavedMovement();
    }

    public Task SyncMovementsFrom(MultiMovementData[] movements) => SyncMovements(movements, []);

    /// <summary>A regroup is one entry of the store, but each of its armies marches on the map.</summary>
    void TakeOwn(MultiMovementData record)
    {
        foreach (var leg in Legs(record, true).Where(leg => !Store.dataMovements.from.ContainsKey(leg._id)))
            if (record.t == MovementKind.Regroup)
                hub.actionController.CreateMovementInScene(leg, ArmyMovementMono.Type.From);
            else
                Store.AddMovements(leg);
        if (record.t == MovementKind.Regroup && record.LoadDataRegroupToOneMovementData() is { } whole)
            Store.AddMovements(whole);
    }

    /// <summary>Clan-mates are no threat, so their armies are not shown.</summary>
    void TakeForeign(MultiMovementData record, bool isNews)
    {
        if (!Utils.isMe(record.fP) && WireDate.Read(record.fD) is var departure && departure > Store.lastMvtTo)
            Store.lastMvtTo = departure;
        foreach (var leg in Legs(record, false))
        {
            bool isNew = Store.IsHostile(leg) && !Store.dataMovements.to.ContainsKey(leg._id);
            // An army that no city sent belongs to no order of the player, so it is shown whoever's it is.
            if (isNew || isNews && leg.fromCity == null)
            {
                Store.AddMovements(leg);
                if (Utils.isMe(leg.fromPlayer?._id))
                    hub.actionController.CreateMovementInScene(leg, ArmyMovementMono.Type.ToFriend);
            }
            else if (Store.dataMovements.to.TryGetValue(leg._id, out var known) && known.toDate != leg.toDate)
                Reschedule(known, leg);
            if (!isNew || !isNews)
                continue;
            hub.vhTracking.SendDDNATracking("receiveAttack");
            hub.notificationService?.TellAttack(leg);
        }
    }

    /// <summary>An army waits for a player who is not at his screen.</summary>
    static void Reschedule(MovementData movement, MovementData news)
    {
        (movement.fromDate, movement.toDate) = (news.fromDate, news.toDate);
        UIEventManager.TriggerEvent(
            Events.RefreshMovementMono,
            Json.Write(
                new[]
                {
                    new AccelMovement { id = movement._id, t = news.toDate },
                }
            )
        );
    }

    static MovementData[] Legs(MultiMovementData record, bool own) =>
        record.t == MovementKind.Marauders ? record.LoadDataToPveMovementData(own) : record.LoadDataToMovementData(own);
}
