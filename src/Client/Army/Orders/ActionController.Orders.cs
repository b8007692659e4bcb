/*
 * Sends one army to a city or a marauder camp and shows it once the server has agreed. The two
 * CreateMovement overloads supply the request, the conversion of the record and what follows a
 * departure; Send does the rest. It waits for the answer, closes the order's screen, corrects a
 * disputed soldier count and passes an accepted movement to March, which books it before the
 * departure callback runs. These methods deduct nothing ahead of the answer, so a refusal needs no
 * rollback here.
 */
namespace Vardholm.Client;

/// <summary>Orders to one army.</summary>
public sealed partial class ActionController
{
    /// <summary>Sends an attack, a move or a scout to a city.</summary>
    /// <param name="left">Called when the army has set out.</param>
    public void CreateMovement(PreMovementPvp body, long unitsSelected, Action<MovementData>? left = null)
    {
        Run(() => Send(VHApi.CreateMovement(body), unitsSelected, record => record.ToAttackMovementData(body), Departed));

        void Departed(MovementData movement)
        {
            // Taken after the server has accepted, so a refused order uses up no free speed-up.
            if (body.iA)
                gameData.player.freeSpeedUp--;
            // A scout is converted with an army of 1, so a larger one is tracked as an attack.
            hub.vhTracking.SendDDNATracking(movement.fromArmy > 1 ? "sendAttack" : "sendScout");
            SetAchievement(movement.fromArmy, Utils.isMe(gameData.GetCity(movement.toLoc)?.player_id));
            left?.Invoke(movement);
        }
    }

    /// <summary>Sends an attack on a marauder camp.</summary>
    /// <param name="callback">Called when the order has ended, whatever came of it.</param>
    public void CreateMovement(PreMovementPve body, long unitsSelected, Action? callback, int estimatedRewardRate)
    {
        Run(() => Send(VHApi.CreatePveMovement(body), unitsSelected, record => record.ToPveAttackMovementData(body), Departed, callback));

        void Departed(PveMovementData movement)
        {
            gameData.player.pveSupplies -= Utils.GetSuppliesConsoForPve(body.mrd);
            Track(movement, estimatedRewardRate);
        }
    }

    async Task Send<T>(VHRequestInfo order, long soldiers, Func<MultiMovementData, T?> read, Action<T> departed, Action? ended = null)
        where T : MovementData
    {
        var answer = await Orders.Give(order, Codes.AllMarch, Codes.TooFewSoldiers, Codes.TargetTooWeak, Codes.Refused);
        ended?.Invoke();
        EndOrder();
        // Has to precede the check below, which returns on a refusal: the city gets the server's
        // count although nothing marches.
        if (answer?.vhCode.code == Codes.TooFewSoldiers && answer.Read<MovementError>() is { } error)
            CorrectArmy(error.obj.tileLoc, error.obj.cityAmount);
        // The conversion yields null for a kind it does not handle or an empty way; then nothing
        // is booked and the departure callback is not called.
        if (answer == null || !Accepted(answer) || answer.Read<MultiMovementData>() is not { } record || read(record) is not { } movement)
            return;
        // With 120 soldiers in the city and 80 selected, 40 normally stay; after AllMarch the null
        // makes March deduct the full 120.
        March(movement, answer.vhCode.code == Codes.AllMarch ? null : soldiers);
        if (Utils.dateNow - gameData.player.createDate > TimeSpan.FromHours(24))
            hub.vhTracking.Track(Tracker.All, "RETDAY1");
        departed(movement);
    }

    /// <summary>Otherwise tells the player why nothing marches.</summary>
    static bool Accepted(VHResponseInfo answer)
    {
        int code = answer.vhCode.code;
        if (answer.Granted || code == Codes.AllMarch)
            return true;
        Explain(
            VHPopUpType.ERROR,
            code switch
            {
                Codes.TooFewSoldiers => "VH_ERROR_CODE_680",
                Codes.TargetTooWeak => "VH_WEAKATK_LIMITATION",
                Codes.TargetGone => "VH_ERROR_CODE_694",
                _ => "VH_ORDER_REFUSED",
            }
        );
        return false;
    }

    static void CorrectArmy(Loc place, double army)
    {
        if (gameData.GetCity(place) is not { } city)
            return;
        if (hub.verbose)
            Log.Info($"Attack Funnel : Correct city {city.armyAmount} replace by {army}");
        city.armyAmount = army;
        hub.vhTracking.Track(Tracker.All, "ERR680SUP5");
    }

    /// <param name="soldiers">None: the whole army leaves.</param>
    void March(MovementData movement, double? soldiers)
    {
        // A source city that the store does not know counts as 0 soldiers when the whole army
        // leaves.
        gameData.AddCityArmy(movement.fromLoc, -(soldiers ?? gameData.GetCity(movement.fromLoc)?.armyAmount ?? 0));
        gameData.AddMovements(movement);
        CreateMovementInScene(movement, ArmyMovementMono.Type.From);
    }

    /// <summary>Closes the screen that gave the order, and no other that the player has opened while the server thought.</summary>
    static void EndOrder()
    {
        if (hub.fsmController.State is "LaunchAttack" or "EnemyCityCard")
            Ways.Close();
    }

    public void SetAchievement(double unitSelected, bool isMyCity)
    {
        var achievements = hub.achievementManager;
        // Tested before the size, so 500 soldiers sent to an own city count as a move and not as
        // an attack.
        if (isMyCity)
            achievements.SetAchievement("TUT_MOV", 1);
        else if (unitSelected > 1)
        {
            achievements.AddAchievement("ATT", 1);
            achievements.SetAchievement("ATTARM", (long)unitSelected);
        }
        else
            achievements.AddAchievement("SCT", 1);
    }

    static void Track(PveMovementData movement, int estimatedRewardRate)
    {
        // The distance tracked is the larger of the X and Z differences in world units, not the
        // length of the way: 3.4 and 7.6 give 8.
        var way = System.Numerics.Vector3.Abs(Hex.World(movement.fromLoc) - Hex.World(movement.toLoc));
        float fearless = hub.skillsManager.GetSkill(Skills.Fearless) + hub.skillsManager.GetSkillByTempleId(Skills.Fearless, true);
        // Not null here: the movement comes from ToPveAttackMovementData, which builds it through
        // ToCamp, where the camp is set.
        int level = movement.toMarauder!.level;
        hub.vhTracking.SendTrackingMarauderAttack(
            (int)movement.fromArmy,
            level,
            (int)MathF.Round(MathF.Max(way.X, way.Z)),
            gameData.player.level,
            (int)fearless,
            estimatedRewardRate
        );
        hub.vhTracking.SendTrackingMarauderAttackEnergy(Utils.GetSuppliesConsoForPve(level));
    }
}
