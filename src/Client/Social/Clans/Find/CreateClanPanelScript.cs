/*
 * Checks a clan name and the player's means, and hands a valid request to the clan controller.
 * ShowFault is the one place that draws the state: it runs on opening, on typing, when the
 * sapphires change and on a refusal, and reads field and balance afresh each time. A click repeats
 * the checks, and a refused name can still come back later as an event.
 */
namespace Vardholm.Client;

/// <summary>Founds a clan under the player's own banner.</summary>
public sealed partial class CreateClanPanelScript : Component
{
    const int ShortestName = 3,
        LongestName = 15;

    static bool CanPay => Utils.CanIBuy(GameSettings.saphirForCreateClan);
    /// <summary>
    /// Covers the price too, so wherever CanPay was tested first, a false here means that the level
    /// check failed.
    /// </summary>
    static bool MayFound => CanPay && me.CheckNewPlayerAndLevel(GameSettings.levelForCreateClan);

    protected override void OnSetUp()
    {
        createBTN.Clicked = OnClickCreate;
        inputTMP.Changed = _ => ShowFault("");
    }

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        UIEventManager.StartListening(Events.WrongClanName, _ => Refuse("VH_HTTP_ERROR_630"), WhileShown);
        // A changed balance can set or lift the block on the button, so the state is drawn again.
        UIEventManager.StartListening(Events.Sapphire, _ => ShowFault(""), WhileShown);
        hall.Banner = Standard.Of(me.GetEtendard());
        createBTN.Text = $"{Utils.Text("VH_CLAN_FOUND")}   {SpriteFormat.Price(GameSettings.saphirForCreateClan)}";
        ShowFault("");
    }

    void OnClickCreate()
    {
        var name = inputTMP.Text.Trim();
        // The price comes first, so that a player short of sapphires gets the offer even with an
        // empty name.
        if (!CanPay)
            NoSapphires.Offer();
        else if (!MayFound || name.Length < ShortestName)
            inputTMP.Refuses();
        else if (FaultOf(name) is { Length: > 0 } fault)
            Refuse(fault);
        else
            hub.clanController.OnClickCreate(name, [ClanLanguages.All]);
    }

    /// <summary>Names of clans may be longer than those of players.</summary>
    static string FaultOf(string name) =>
        Utils.CheckSpecialCharOnString(name) ? "VH_NAMECREATION_SPECIALCHAR"
        : Utils.CheckThreeCarac(name) ? "VH_NAMECREATION_SAMECHAR"
        : "";

    void Refuse(string fault)
    {
        ShowFault(fault);
        inputTMP.Refuses();
    }

    /// <summary>Without a fault, what is still missing.</summary>
    void ShowFault(string fault)
    {
        var name = inputTMP.Text.Trim();
        plate.Text = name == "" ? Utils.Text("VH_CLAN_YOURS") : Markup.Plain(name);
        inputTMP.Wrong = fault != "";
        // The trimmed length counts: " ab " gives 2, which is below 3, and stays blocked.
        createBTN.Blocked = !MayFound || name.Length < ShortestName;
        requierementTMP.Text =
            fault != "" ? Utils.Text(fault)
            : !CanPay ? Utils.texts.Format("VH_CREATECLANSAPPHIRES", GameSettings.saphirForCreateClan)
            : !MayFound ? Utils.texts.Format("VH_CREATECLANLEVEL", GameSettings.levelForCreateClan)
            : Utils.Text("VH_CLAN_NAMERULE");
        requierementTMP.Style = Theme.Small.In(fault != "" || !MayFound ? Theme.Loss : Theme.InkSoft);
    }
}
