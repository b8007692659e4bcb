/*
 * Turns a tap on a tile into a selection and a trigger for the state machine. ClicOnTile sends a
 * camp to ClickOnCamp and everything else to ClickOnCity, which the game also calls silently to
 * propose a source city. Both write the clicked field before setting the trigger, because the
 * handlers of this class read it from there.
 */
namespace Vardholm.Client;

/// <summary>Taps on the map.</summary>
public sealed partial class ActionController
{
    /// <summary>A tap on the tile of a city, a camp or a treasure.</summary>
    public void ClicOnTile(Loc position)
    {
        if (!AllowClickOnTile || hub.harvestManager.IsTreasure(position))
            return;
        if (hub.pveManager.listCampPos.TryGetValue(position, out var camp))
            ClickOnCamp(camp);
        else
            ClickOnCity(position);
    }

    void ClickOnCamp(MaraudersData camp)
    {
        // A dead camp swallows the tap; it is not passed on as a tap on a city.
        if (!camp.isAlive)
            return;
        hub.cityGrowth.Send();
        currentCity = null;
        clickedMarauder = camp;
        hub.fsmController.SetTrigger(Triggers.ClickOnMarauder);
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.EachTapButton);
        hub.gameGraphics.DisplayHexagon(camp);
    }

    /// <param name="isSilent">The game itself chose it: the player still looks at something else.</param>
    void ClickOnCity(Loc position, bool isSilent = false)
    {
        if (gameData.GetCity(position) is not { } city)
            return;
        if (!city.IsVisible())
        {
            hub.gameGraphics.RemoveHexagon();
            Ways.Close();
            return;
        }
        // Clan mates are refused only while a target is being chosen; at other times their cities
        // open like others.
        if (WaitForTargetCity && IsOfClanMate(city))
        {
            Explain(VHPopUpType.PLAYER, "VH_TARGET_ALLY");
            return;
        }
        // A second tap on the acting city does nothing, unless the info panel is open.
        if (city == currentCity && !hub.fsmController.IsInState("CityInfoPanelOpen"))
            return;
        clickedCity = city;
        bool isMine = Utils.isMe(city.player_id);
        hub.fsmController.SetTrigger(Triggers.ClickOnCity);
        hub.fsmController.SetTrigger(isMine ? Triggers.ClickOnMyCity : Triggers.ClickOnEnemyCity);
        if (isSilent)
            return;
        if (isMine && !WaitForTargetCity)
            SetCityOnCityPanel(city);
        UIEventManager.TriggerEvent(Events.AUDIO_FX, isMine ? Sounds.OpenCityMenu : Sounds.EachTapButton);
        hub.gameGraphics.DisplayHexagonOnClick(city);
    }

    /// <summary>Makes an own city the selected one.</summary>
    public void SetCityOnCityPanel(CityData city)
    {
        // While a target is awaited, lastSelectedCity stays as it was; the index event below is
        // still sent.
        if (!WaitForTargetCity)
        {
            lastSelectedCity = city;
            UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.ChangeSelectedCity));
        }
        // LastIndexOf gives -1 for a city not in the player's list, and then no event goes out.
        // The third city sends "2".
        if (gameData.player.cities.LastIndexOf(city.cubePosition) is >= 0 and var index)
            UIEventManager.TriggerEvent(Events.ChangeCityTo, $"{index}");
    }

    /// <summary>
    /// A city without an owner, with a null or empty player_id, and the player's own are no clan
    /// mate's.
    /// </summary>
    static bool IsOfClanMate(CityData city) =>
        gameData.player.IsInClan && city.player_id is { Length: > 0 } owner && !Utils.isMe(owner) && gameData.IsInMyClan(owner);
}
