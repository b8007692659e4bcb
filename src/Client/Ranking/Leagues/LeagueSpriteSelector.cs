/*
 * Keeps an icon or medallion showing the picture of the player's league, set on enabling and again
 * at each refresh event.
 */
namespace Vardholm.Client;

/// <summary>On an icon or a medallion: shows the player's league.</summary>
public sealed class LeagueSpriteSelector : Component
{
    public SeasonController.ImageType type;

    protected override void OnEnable()
    {
        SetImage("");
        UIEventManager.StartListening(Events.RefreshIconsOnInitGame, SetImage, WhileShown);
    }

    void SetImage(string _)
    {
        // Until game, season controller and picture are there, the old picture stays.
        if (GameManager.instance?.seasonController?.GetSpriteFromLeague(type) is not { } picture)
            return;
        if (Node is Medallion way)
            way.Icon = picture;
        else
            ((Icon)Node).Name = picture;
    }
}
