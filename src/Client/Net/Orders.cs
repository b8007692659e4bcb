namespace Vardholm.Client;

/// <summary>
/// The one way for a screen to order something from the server. Touches wait until the answer is there, and a refusal is told in words.
/// </summary>
public static class Orders
{
    /// <summary>
    /// The answer when the order was granted, or refused for a reason that the caller explains itself: see <see cref="VHResponseInfo.Granted"/>.
    /// None when there is nothing left to do: the player knows already.
    /// </summary>
    /// <param name="explained">Codes that the caller tells in its own words.</param>
    public static async Task<VHResponseInfo?> Give(VHRequestInfo order, params int[] explained) => Judge(await Ask(order), explained);

    /// <summary>The same, but the player goes on meanwhile: the next order may be for another city.</summary>
    public static async Task<VHResponseInfo?> GiveAside(VHRequestInfo order, params int[] explained) =>
        Judge(await hub.httpService.SendOrder(order), explained);

    static VHResponseInfo? Judge(VHResponseInfo? answer, int[] explained)
    {
        if (answer == null || answer.Granted || explained.Contains(answer.vhCode.code))
            return answer;
        Tell(answer.vhCode.code);
        return null;
    }

    static async Task<VHResponseInfo?> Ask(VHRequestInfo order)
    {
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "lock");
        try
        {
            return await hub.httpService.SendOrder(order);
        }
        finally
        {
            UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "unlock");
        }
    }

    static void Tell(int code)
    {
        if (code == Codes.TooFewSapphires)
            NoSapphires.Offer();
        else
            hub.popup.Tell(Why(code), VHPopUpType.ERROR);
    }

    static string Why(int code) =>
        Utils.Text(new[] { $"VH_ERROR_CODE_{code}", $"VH_HTTP_ERROR_{code}" }.FirstOrDefault(Utils.texts.Has) ?? "VH_REFUSED");
}
