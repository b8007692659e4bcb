/*
 * Builds the widgets of the city ring and stands them round its middle, for the logic in the rest
 * of CityActionPanelScript to fill, show and hide.
 */
namespace Vardholm.Client;

partial class CityActionPanelScript
{
    /// <summary>Where the buttons stand on the ring: degrees from its top, to either side.</summary>
    const float High = 74,
        Low = 130;

    readonly MapRing ring = new() { Name = "CityActionPanel" };
    readonly CityHead head = new();
    readonly RingButton UpgradeBtn = new("level-up", 128, Theme.Yellow, "VH_RING_LEVELUP") { Name = "LevelUp" },
        AttackBtn = new("attack", 128, Theme.Yellow, "VH_RING_ATTACK") { Name = "Attack" },
        powerScoutButton = new("spyglass", 104, Theme.Blue, "VH_RING_SCOUT") { Name = "PowerScout" },
        regroupButton = new("regroup", 104, Theme.Blue, "VH_RING_REGROUP") { Name = "Regroup" },
        infoButton = new("info", 92, Theme.Walnut, "VH_RING_INFO") { Name = "CityInfo", Sound = Sounds.EachTap };
    readonly PopUpCityInfo popUpCityInfo = new();
    readonly MapNote lvlRequireTxt = new(200);

    public Widget Layout()
    {
        // The gold price text ends in sprite=0, the first name in this list.
        UpgradeBtn.Price.Sprites = ["gold"];
        UpgradeBtn.Price.Active = true;
        powerScoutButton.Price.Sprites = regroupButton.Price.Sprites = ["sapphire"];
        // Offsets count from the ring's middle with y downward: -236 + 58 = -178 lies inside the
        // ring, -236 - 60 = -296 above it.
        ring.Stand(popUpCityInfo.Layout(), new System.Numerics.Vector2(0, -MapRing.Radius + 58));
        ring.Stand(head, new System.Numerics.Vector2(0, -MapRing.Radius - 60));
        ring.Stand(UpgradeBtn, -High);
        ring.Stand(AttackBtn, High);
        ring.Stand(powerScoutButton, -Low);
        // The note and the regroup button share one place: RefreshPower gives the note a text only
        // while it keeps the button inactive.
        ring.Stand(lvlRequireTxt, Low);
        ring.Stand(regroupButton, Low);
        ring.Stand(infoButton, 180);
        ring.Add(this);
        return ring;
    }
}
