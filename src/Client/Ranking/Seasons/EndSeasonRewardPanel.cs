namespace Vardholm.Client;

/// <summary>What the last season has brought. It stays until its chest has been opened.</summary>
public sealed partial class EndSeasonRewardPanel : Component, IBack
{
    PlayerSeason lastSeason = new();

    static SeasonController sc => hub.seasonController;

    /// <summary>The curtain that has fallen at the season's end opens on the result.</summary>
    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.Victory);
        Mover.Of(curtain).Play(1.2, Ease.InOutSine, way => curtain.Closed = 1 - .9f * way);
        Setup();
    }

    void Setup()
    {
        bool known = sc.playerLastSeasonsInfo.GetLast() is not null;
        (loadingPanel.Active, mainPanel.Active) = (!known, known);
        window.Close = null;
        if (known)
            Fill(lastSeason = sc.playerLastSeasonsInfo.GetLast()!);
        else
            After(1, UpdateLastSeason);
    }

    void UpdateLastSeason()
    {
        if (!Node.Shown)
            return;
        sc.Init();
        Setup();
    }

    void Fill(PlayerSeason season)
    {
        var me = hub.gameData.player;
        window.Title = Scene.Texts.Format("VH_SEASON_ENDED", season.id);
        Run(ShowDates);
        yourLastSeasonP.Text = Scene.Texts.Format("VH_LEAGUE_TOP", season.p.ToString("F2", Scene.Texts.Culture));
        yourLastSeasonP.Active = season.p < 100; // the last one is spared it
        (yourNameTMP.Text, yourClanTMP.Text) = (Markup.Plain(me.username), Markup.Plain(me.clanName));
        clanIcon.Active = me.IsInClan;
        yourRankTMP.Rolls(season.r + 200, season.r, rank => $"#{rank:0}");
        (yourScoreTMP.Text, yourLevel.Text, yourPrestige.Text) = (NumberFormat.Format(season.lB), $"{season.l}", $"+{season.pr}");
        (avatarUIParent.Who, avatarUIParent.Level) = (me.GetAvatar(), me.level);
        avatarUIParent.Prestige = me.prestige;
        var league = sc.GetLeagueSO(season.li);
        (shield.Icon, shield.Light, rankTMP.Key) = (league.leagueIconSprite, Ramp.Of(league.Colour), league.nameTradKey);
        badge.DestroyChildren();
        var (band, face) = sc.GetLeagueBadgeFromRank(season.li, season.b);
        var mark = new BandBadge(band, face, 116);
        badge.Add(mark);
        mark.Pops();
        var gain = sc.GetLeagueSetting(season.li)?.rank?.ElementAtOrDefault(season.b)?.gain ?? new();
        rewardGenerator.SetupList([gain, new() { p = season.pr }]);
    }

    /// <summary>They come with the season's summary, which is still on its way when the curtain opens.</summary>
    async Task ShowDates()
    {
        await Until(() => sc.LastSeasonInfo != null);
        if (sc.LastSeasonInfo is { start: not null } info)
            dateTMP.Text = Scene.Texts.Format("VH_SEASON_DATE", Utils.ShortDate(info.dateStart), Utils.ShortDate(info.dateEnd));
    }

    /// <summary>Takes the reward, as its button does. No way leads past it but the one that a failed claim opens.</summary>
    public void Back()
    {
        if (window.Close is { } leave)
            leave();
        else if (mainPanel.Active)
            getRewardBTN.Click();
    }

    /// <summary>The chest stays with the server until it is opened, so a claim that fails can be made again, now or at the next start.</summary>
    async Task GetReward()
    {
        getRewardBTN.Interactable = false;
        var reward = await HeldBox.Open("s", false);
        getRewardBTN.Interactable = true;
        if (reward == null)
        {
            window.Close = Ways.Close;
            return;
        }
        hub.gameData.player.newSeason = false;
        Ways.Close();
        reward.p = lastSeason.pr;
        hub.rewardList.SetupReward(reward);
        hub.vhTracking.RecordSoftTransaction("seasonReward", reward);
    }
}
