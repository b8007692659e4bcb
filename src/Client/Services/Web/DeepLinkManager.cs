namespace Vardholm.Client;

/// <summary>Follows the link that opened the game: to a page, or to a gift for new players.</summary>
public sealed class DeepLinkManager : Component
{
    const string PageQuery = "wview=",
        GiftQuery = "redeem_your_reward",
        Gift = "redeemYourReward";
    static readonly TimeSpan newcomer = TimeSpan.FromDays(3);

    /// <summary>Links whose time has not come yet. They outlive a restart, and each is followed once.</summary>
    public List<string> Waiting { get; } = [];

    public void Init() => Run(FollowLinks);

    /// <param name="url">May be empty.</param>
    public void OnDeepLinkActivated(string url)
    {
        if (url == "")
            return;
        CustomDebugClass.LogMessage(url, "Link");
        Waiting.Add(url);
        Run(FollowLinks);
    }

    /// <summary>Not over a screen, and not before the player knows the game.</summary>
    async Task FollowLinks()
    {
        while (Waiting is [var url, ..])
            if (hub.fsmController.IsInState(UIStateMachine.PlainMap) && hub.gameInfo.pFUserData.haveFinishedTutorial && !hub.gameRestarting)
            {
                Waiting.RemoveAt(0);
                Follow(url);
            }
            else
                await RealSeconds(3);
    }

    void Follow(string url)
    {
        if (url.Split('?') is not [_, var query, ..])
            return;
        if (query.Contains(PageQuery))
            OpenWebview(query.Replace(PageQuery, ""));
        else if (query == GiftQuery)
            Run(GetRedeemYourReward);
    }

    static void OpenWebview(string page)
    {
        if (page != "" && page.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '-'))
            hub.webViewPanel.Open(page);
    }

    static async Task GetRedeemYourReward()
    {
        if (Utils.dateNow >= me.createDate + newcomer)
            return;
        if (await Orders.Give(VHApi.ClaimCustomReward(Gift), Codes.AlreadyTaken) is not { } answer)
            return;
        if (answer.vhCode.code == Codes.AlreadyTaken)
            hub.popup.Set(Utils.Text("VH_GIFT_TAKEN"), Utils.Text("VH_OK"), null, VHPopUpType.PLAYER);
        else if (answer.Read<RewardData>() is { } reward)
            hub.rewardList.SetupReward(reward);
    }
}
