/*
 * Fills one row for one movement and keeps it current. The constructor reads the dates, takes
 * ShowCamp for a marauder camp or ShowMarch for a player's march, then adds the layout and calls
 * Refresh. ShowMarch works out the kind of march and passes city and player on to ShowTarget and
 * ShowPlayer. MovementPanel calls Refresh on each update, but that changes only the time, the bar
 * and the speed-up button; a new arrival date needs a new row.
 */
namespace Vardholm.Client;

/// <summary>A row of the list: one army, where it goes, whom it meets and when.</summary>
public sealed partial class MovementReport : Card
{
    readonly MovementData movement;
    readonly AccelMovementConfPanel confirmation;
    /// <summary>
    /// The army's marker on the map, or null; without one the army counts as walking.
    /// </summary>
    readonly ArmyMovementMono? mono;
    readonly DateTime startDate,
        endDate;
    /// <summary>
    /// Stays empty for camps, neutral cities and unknown players, and then a click on the player
    /// opens nothing.
    /// </summary>
    string otherPlayerId = "";

    static GameData gameData => GameManager.Data!;

    /// <param name="isEnemy">It comes for one of the own cities.</param>
    public MovementReport(MovementData movement, AccelMovementConfPanel confirmation, bool isEnemy)
    {
        (this.movement, this.confirmation) = (movement, confirmation);
        mono = hub.actionController.GetArmyMovementMono(movement._id);
        (startDate, endDate) = (WireDate.Read(movement.fromDate), WireDate.Read(movement.toDate));
        Name = "Army";
        if (movement is PveMovementData { toMarauder: { } camp })
            ShowCamp(camp);
        else if (movement is PvpMovementData march)
            ShowMarch(march, isEnemy);
        Add(Line());
        Refresh();
    }

    void ShowMarch(PvpMovementData march, bool isEnemy)
    {
        // The city in the game data goes first, and the one sent with the march fills in when that
        // is missing. Both may be null, which the calls below allow for.
        var target = gameData.GetCity(march.toLoc) ?? march.toCity;
        // The kinds below are tested in order: an internal regroup shows as a regroup, yet isOwn
        // still lets it be sped up.
        bool isOwn = !isEnemy && march.isInternal;
        (kind.Icon, kind.Face, what.Text) =
            isEnemy ? ("defend", Theme.Red, Utils.Text("VH_MOVE_ENEMY"))
            : march.isRegroup ? ("regroup", Theme.Green, Utils.texts.Format("VH_MOVE_REGROUP", march.mvtsCount))
            : isOwn ? ("move", Theme.Green, Utils.Text("VH_MOVE_OWN"))
            : march.isScout ? ("scout", Theme.Lacquer, Utils.Text("VH_MOVE_SCOUT"))
            : ("attack", Theme.Yellow, Utils.Text("VH_MOVE_ATTACK"));
        // How strong an enemy is, only the battle tells.
        army.Text =
            (isEnemy ? NumberFormat.ScalerToString(Math.Ceiling(march.fromArmy)) : NumberFormat.Format(Math.Ceiling(march.fromArmy)))
            + " <sprite=army>";
        // An enemy's target is one of the player's own cities, so it gets the same shield colour
        // as the goal of an own move.
        ShowTarget(target, isEnemy || isOwn);
        // The player shown is the other side: the sender if an enemy comes, otherwise the owner of
        // the target.
        ShowPlayer(
            isEnemy ? gameData.GetPlayer(march.fromPlayer?._id)
            : target is { isNeutral: true } ? PlayerData.neutral
            : gameData.GetPlayer(target?.player_id)
        );
        // Only the player's own marches to a known city mark the hexagon; otherwise the focus
        // button just moves the map.
        Action? mark = isEnemy || target == null ? null : () => hub.gameGraphics.DisplayHexagonOnSetFocus(target);
        focus.Clicked = () => Focus(march.toLoc, mark);
        // Setting Clicked is also what marks the row as one that can be sped up, as Refresh tests
        // it for null. Each click makes a new dictionary, so what the dialog removes from it does
        // not matter here.
        if (isOwn && !march.isAccel)
            accel.Clicked = () => confirmation.Offer(new() { [march._id] = march });
        if (isOwn && march.isAccel)
            time.Style = time.Style.In(Theme.Gain);
    }

    void ShowTarget(CityData? city, bool isMine)
    {
        cityName.Text = city?.name ?? "";
        bool isTemple = city is { isTemple: true };
        (level.Active, temple.Active) = (!isTemple, isTemple);
        // An unknown city has an empty name and level 1.
        level.Level = city?.level ?? 1;
        level.Face =
            isMine ? Theme.Lacquer
            : city is { isNeutral: true } ? Theme.Grey
            : Theme.Red;
        if (isTemple)
            temple.Icon = SkillDatabase.IconOf(city!);
    }

    /// <summary>Whom the army meets. Of somebody unknown nothing is told.</summary>
    void ShowPlayer(PlayerData? player)
    {
        // An unknown player borrows the neutral face and flag but gets no name. The neutral player
        // gets a name but neither a level nor a sheet to open.
        var shown = player ?? PlayerData.neutral;
        (face.Who, flag.Standard) = (shown.GetAvatar(), shown.GetStandard());
        face.Prestige = shown.prestige;
        if (player == null)
            return;
        playerName.Text = Markup.Plain(player.username);
        clan.Text = Markup.Plain(player.GetClanName);
        if (player._id == PlayerData.NeutralId)
            return;
        face.Level = player.level;
        otherPlayerId = player._id;
    }

    void ShowCamp(MaraudersData camp)
    {
        (kind.Icon, kind.Face, what.Text) = ("attack", Theme.Yellow, Utils.Text("VH_MOVE_ATTACK"));
        // Rounded up, so that part of a soldier counts as one: 12.2 becomes 13.
        army.Text = NumberFormat.Format(Math.Ceiling(movement.fromArmy)) + " <sprite=army>";
        cityName.Text = playerName.Text = Utils.Text("VH_MARAUDER");
        (level.Level, level.Face) = (camp.level, Theme.Rarity[2]);
        var look = PveItemCustoScriptable.Of(camp.level);
        look.Show(face);
        (flag.Standard, clan.Active) = (look.Banner, false);
        focus.Clicked = () => Focus(camp.position, () => hub.gameGraphics.DisplayHexagon(camp, () => hub.gameGraphics.RemoveHexagon()));
    }

    /// <summary>Shows on the map where the army goes.</summary>
    static void Focus(Loc place, Action? mark)
    {
        Ways.GoTo(place);
        mark?.Invoke();
    }

    void OpenPlayerSheet()
    {
        if (otherPlayerId != "")
            Ways.OpenPlayer(otherPlayerId);
    }

    /// <summary>What changes while the army walks.</summary>
    public void Refresh()
    {
        // While the marker pauses, the dates are set aside: the row shows a fixed 5 seconds and a
        // half-filled bar.
        bool stands = mono is { isMovementPause: true };
        var left = endDate - Utils.dateNow;
        if (left < TimeSpan.Zero)
            left = TimeSpan.Zero;
        time.Text = stands ? "5" + TimeRef.SEC : Utils.FormatDate2Infos(left);
        // With 95 of 400 seconds left the way is .7625, which is 175 of 230 steps after rounding.
        // The test on the dates keeps a march of no length from dividing by zero.
        float way = stands || endDate <= startDate ? .5f : 1 - (float)(left / (endDate - startDate));
        progress.Value = MathF.Round(way * BarWidth) / BarWidth; // a finer step could not be seen
        // Checked anew each time, since a march comes too close to arrival while the row is open.
        // If an advert would pay, the button waits until one is loaded.
        accel.Active =
            accel.Clicked != null
            && movement is PvpMovementData march
            && !SpeedUp.IsTooLate(march)
            && (!SpeedUp.TakesAdvert || confirmation.isAdvertLoaded);
        if (!accel.Active)
            return;
        accel.Icon = SpeedUp.TakesAdvert ? "watch-ad" : "speed-up";
        accel.Text = SpeedUp.TakesAdvert ? "" : SpeedUp.PriceText(1);
        // A player who can pay for no march still sees the button, but blocked.
        accel.Blocked = !SpeedUp.TakesAdvert && !SpeedUp.CanPay;
    }
}
