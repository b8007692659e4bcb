using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// Treasures near the own cities: one lies on the map at a time, moves on when nobody takes it, and goes to whoever clicks it, or by itself
/// while the harvester serves. The server's list says how many there are and what is in them.
/// </summary>
public sealed class HarvestManager : Component
{
    const int reach = 10;
    const double retry = 3;

    TreasureScript? treasureScript;
    Loc tilePos;
    Vector3 lastPos;
    double nextSpawn,
        arrivalTime;
    bool hasTile,
        isOnMinimap;

    /// <summary>What was won, and where on the window, in pixels.</summary>
    public sealed class AmountAndLoc
    {
        public long amount;
        public float locx,
            locy,
            locz;
    }

    protected override void OnSetUp()
    {
        UIEventManager.StartListening(Events.ShowMinimap, _ => ShowMinimap(true), Life);
        UIEventManager.StartListening(Events.HideMinimap, _ => ShowMinimap(false), Life);
    }

    public void Init()
    {
        if (treasureScript == null)
            Node.Add(new Node { Name = "Treasure", Components = [treasureScript = new()] });
        Remove();
        SetNextSpawn();
    }

    /// <summary>Takes the tap when the treasure lies there.</summary>
    public bool IsTreasure(Loc position)
    {
        if (!hasTile || isOnMinimap || position != tilePos)
            return false;
        OnClicTreasure(false);
        return true;
    }

    /// <summary>The tile of the treasure when a tap has hit it.</summary>
    public Loc? Under(Vector3 tap) => hasTile && !isOnMinimap && Hex.At(tap) == tilePos ? tilePos : null;

    void ShowMinimap(bool on)
    {
        isOnMinimap = on;
        treasureScript?.Node.Active = hasTile && !on;
    }

    void SetNextSpawn() => nextSpawn = Scene.Clock.Now + GameSettings.treasureSpawnCooldown;

    protected override void OnUpdate()
    {
        if (treasureScript == null || GameManager.Data?.player is not { cities.Count: > 0 } player)
            return;
        if (player.treasureIndex >= GameSettings.treasureSpawnList.Length)
            return; // those of today are all found
        double now = Scene.Clock.Now;
        if (!hasTile && now > nextSpawn)
            AddTreasureOnMap();
        if (hasTile && player.IsRecolterOn && now > arrivalTime + GameSettings.timeBetweenAutoRE)
            OnClicTreasure(true);
        if (hasTile && now > arrivalTime + GameSettings.treasureLastDuration)
            AddTreasureOnMap();
    }

    void AddTreasureOnMap()
    {
        if (isOnMinimap || GetFreeTile() is var tile && tile == default)
        {
            nextSpawn = Scene.Clock.Now + retry;
            return;
        }
        (hasTile, tilePos, arrivalTime) = (true, tile, Scene.Clock.Now);
        treasureScript!.Setup(GameSettings.treasureSpawnList[me.treasureIndex % GameSettings.treasureSpawnList.Length], Hex.World(tile));
    }

    static Loc GetFreeTile()
    {
        var city = me.cities[Random.Shared.Next(me.cities.Count)];
        Loc[] free = [.. Hex.Area(city, reach).Where(hub.mapRegionCreator.pveFreeTiles.Contains)];
        return free.Length < 2 ? new(city.X, city.Y - 1) : free[Random.Shared.Next(free.Length)];
    }

    public void OnClicTreasure(bool automatic)
    {
        if (!hasTile)
            return;
        lastPos = Hex.World(tilePos);
        hub.httpService.SendRequest(VHApi.ClaimTreasure(), OnGetReward, VHService.Base);
        treasureScript!.LaunchFX(automatic);
        Remove();
        SetNextSpawn();
    }

    void Remove()
    {
        (hasTile, tilePos) = (false, default);
        treasureScript!.Node.Active = false;
    }

    void OnGetReward(VHResponseInfo answer)
    {
        if (!answer.Granted || answer.Read<RewardData>() is not { } reward)
        {
            Log.Error($"No treasure: {answer.vhCode.code}");
            return;
        }
        if (me.IsRecolterOn)
            Fly(reward);
        else
            hub.rewardList.SetupReward(reward);
        me.treasureIndex++;
        hub.vhTracking.SendHarvestEvent(false);
        hub.vhTracking.RecordSoftTransaction("recolte", reward);
    }

    /// <summary>The harvester brings it in without stopping the player.</summary>
    void Fly(RewardData reward)
    {
        hub.rewardList.SetupRewardWithoutAnimation(reward);
        if (reward.gold > 0)
            Counters.Fly(Events.AnimatedGoldLoc, reward.gold, lastPos);
        if (reward.saphirs > 0)
            Counters.Fly(Events.AnimatedSapphireLoc, reward.saphirs, lastPos);
    }
}
