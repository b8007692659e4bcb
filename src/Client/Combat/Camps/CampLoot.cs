using System.Globalization;

namespace Vardholm.Client;

/// <summary>What a camp would bring the player. That hangs on his place among all, which only the server knows.</summary>
sealed class CampLoot
{
    const string Unknown = "–";

    /// <summary>As a fraction; 0 until the server has told.</summary>
    public float Rate { get; private set; }

    /// <summary>Not as a request that may pass for a repeat: from a camp's details to the attack is less than two seconds.</summary>
    /// <param name="told">Called if the screen is still open by then.</param>
    public async Task Ask(Component screen, Action told)
    {
        var answer = await hub.httpService.ISendRequest(VHApi.GetRewardRateInfo(), VHService.Base);
        if (answer is not { vhCode.code: 200 } || !float.TryParse(answer.dataAsText, CultureInfo.InvariantCulture, out float rate))
            return;
        Rate = rate;
        if (screen is { Alive: true, Node.Shown: true })
            told();
    }

    public string Gold(MaraudersData camp) => Rate > 0 ? NumberFormat.Format(CampRules.Gold(camp.power, Rate)) : Unknown;

    /// <summary>As a sentence.</summary>
    public string Prisoners(MaraudersData camp) =>
        Utils.texts.Format("VH_CAMP_LOOT", Rate > 0 ? NumberFormat.Format(CampRules.Prisoners(camp.power, Rate)) : Unknown);
}
