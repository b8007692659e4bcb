namespace Vardholm.Client;

/// <summary>Shows the way to the news once there are any, to players who have found their feet.</summary>
public sealed class NewsButtonScript : Component
{
    protected override void OnSetUp()
    {
        UIEventManager.StartListening(Events.RefreshNewsTitle, _ => Init(), Life);
        UIEventManager.StartListening(Events.SetLevel, _ => Init(), Life);
    }

    /// <summary>At the end of loading, and whenever one of its conditions changes.</summary>
    public void Init() =>
        Node.Active =
            hub.playfabService.titleNews.Count > 0
            && GameManager.Data is { player: var me }
            && (me.level >= GameSettings.newsRewardLevel || hub.seasonController.myLeagueId > 0);
}
