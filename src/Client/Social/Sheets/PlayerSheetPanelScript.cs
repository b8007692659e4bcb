/*
 * Loads the card of a player and writes it to the widgets that Layout arranged. SetPlayerSheet
 * notes the id and calls Load; Take stores the answer in pSD and calls Setup, while Fail brings up
 * the notice if there is nothing to show. Setup redraws from pSD alone and the game data, so it
 * can be called at any time after Layout.
 */
namespace Vardholm.Client;

/// <summary>The public card of another player.</summary>
public sealed partial class PlayerSheetPanelScript : Component
{
    /// <summary>The way back.</summary>
    public Action? originPanel;
    string asked = "";
    PlayerSheetData? pSD;

    public void SetPlayerSheet(string playerId)
    {
        asked = playerId;
        // The same player keeps his old card during the reload; another's card is dropped, so that
        // Setup hides the page until the answer comes.
        if (pSD?.playerId != playerId)
            pSD = null;
        Load();
    }

    /// <summary>The way back to this player: by then the sheet may show another.</summary>
    Action Return()
    {
        // Copied now, because both fields may have changed by the time the action runs.
        var (playerId, origin) = (asked, originPanel);
        return () => hub.uiManager.OpenPlayerSheetPanel(playerId, origin);
    }

    protected override void OnSetUp()
    {
        // The handlers read pSD at the click, so wiring them once serves each player shown later.
        // They need a loaded pSD, and Setup hides the page that holds these buttons when there is
        // none.
        showCity.Clicked = () => Ways.GoTo(pSD!.mainCityLoc);
        showClan.Clicked = () => Ways.OpenClan(pSD!.clanId, Return());
        // Setup goes along as the callback, since it reads playerSendInvits anew and so can
        // disable the button.
        invitClanBtn.Clicked = () => hub.clanController.Invite(pSD!.ToInvitation(), Setup);
    }

    protected override void OnEnable()
    {
        if (GameManager.Data != null)
            Setup();
    }

    void Load()
    {
        failed.Active = false;
        hub.httpService.SendRequest(VHApi.GetPlayerSheet(asked), Take, VHService.Base, Fail);
    }

    void Take(VHResponseInfo answer)
    {
        if (!answer.Granted || answer.Read<PlayerSheet>() is not { } record)
            Fail();
        else if (record._id == asked) // another sheet may have been opened meanwhile
        {
            pSD = record.toData();
            Setup();
        }
    }

    /// <summary>
    /// With a player loaded, a failed refresh leaves his card alone and shows no notice.
    /// </summary>
    void Fail() => failed.Active = pSD == null;

    void Setup()
    {
        page.Active = pSD != null;
        window.Title = pSD == null ? "" : Utils.texts.Format("VH_SHEET_TITLE", Markup.Plain(pSD.username));
        if (pSD == null)
            return;
        failed.Active = false;
        avatar.Who = pSD.avatar;
        (avatar.Level, avatar.Prestige) = (pSD.level, pSD.prestige);
        etendard.Standard = Standard.Of(pSD.etendard);
        playerName.Text = Markup.Plain(pSD.username);
        power.Text = NumberFormat.Format(pSD.power);
        powerRank.Show(pSD.rankPower);
        prestige.Text = $"{pSD.prestige}";
        prestigeRank.Show(pSD.rankPrestige);
        (cities.Text, temples.Text, level.Text) = ($"{pSD.citiesCount}", $"{pSD.templesCount}", $"{pSD.level}");
        ShowClan(pSD);
        // Offered for a player without a clan on his sheet, to an admin, and not if the game data
        // already counts him in the own clan.
        invitClanBtn.Active = !pSD.isInClan && hub.clanController.ImAdmin && !hub.gameData.IsInMyClan(pSD.playerId);
        // Comparing with true covers the null case: without MyClan the result is null, which is
        // not true, so the button stays enabled. An invitation already sent gives true and
        // disables it.
        invitClanBtn.Interactable = hub.gameData.MyClan?.playerSendInvits.ContainsKey(pSD.playerId) != true;
    }

    void ShowClan(PlayerSheetData sheet)
    {
        (clanCard.Active, aloneCard.Active) = (sheet.isInClan, !sheet.isInClan);
        clanEtendard.Standard = Standard.Of(sheet.clanEtendard);
        clanName.Text = Markup.Plain(sheet.clanName);
        clanPower.Text = ClanWords.Power(sheet.clanPower);
        clanRank.Show(sheet.clanRank);
    }

    void backButton()
    {
        Ways.Close();
        originPanel?.Invoke();
    }
}
