/*
 * Leads the player from the stars to a vote, either straight through RateNow or by way of reasons
 * and free text through SendReview. Both ends run Vote, which claims the reward and then sets
 * alreadyVoted. OnDisable reads that flag: without a vote it puts the question off by noting the
 * current level, which RatingController compares with its own levels. OnEnable clears the earlier
 * answers.
 */
namespace Vardholm.Client;

/// <summary>Wulfric asks how the player likes the game. Who goes without an answer is asked again at a higher level.</summary>
public sealed partial class RatingPanelScript : Component
{
    static PlayFabGlobalSettings switches => hub.networkData.globalSettings;

    protected override void OnSetUp()
    {
        starSLD.Changed = _ => ShowStars();
        laterBtn.Clicked = Ways.Close;
        rateBtn.Clicked = RateNow;
        feedbackBtn.Clicked = () => SetPanel(feedback, "VH_RATE_SURVEY_TITLE", "calm");
        nextBtn.Clicked = () => SetPanel(message, "VH_RATE_TEXT_TITLE", "smile");
        sendBtn.Clicked = SendReview;
        thanksBtn.Clicked = Ways.Close;
        // Several reasons may be picked at once, so a click only toggles its own card.
        foreach (var reason in reasons)
            reason.Picked = () => reason.IsPicked = !reason.IsPicked;
    }

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        starSLD.Stars = 0;
        inputIF.Text = "";
        foreach (var reason in reasons)
            reason.IsPicked = false;
        // With the switch off the survey is still reached, through RateNow with fewer than five
        // stars.
        feedbackBtn.Active = switches.enableFeaturingRating;
        SetPanel(rate, "VH_RATE_TITLE", "calm");
        ShowStars();
        hub.vhTracking.SendDDNATracking("ratingDisplayed");
    }

    protected override void OnDisable()
    {
        if (GameManager.Data == null || me.rating.alreadyVoted)
            return;
        hub.httpService.SendRequest(VHApi.RatingRemindMeLater(me.level), _ => { }, VHService.Base);
        // IsValidLevel needs a level above this one: after a skip at level 10 a threshold of 10 no
        // longer counts, but one of 15 does once the player gets there.
        me.rating.lastLevel = me.level;
        hub.vhTracking.SendDDNATrackingRatingPromptSkip();
    }

    void ShowStars()
    {
        int stars = starSLD.Stars;
        var (key, mood) = stars switch
        {
            0 => ("VH_RATE_REWARD", "calm"),
            < 4 => ("VH_RATE_MESSAGE_SAD", "stern"),
            4 => ("VH_RATE_MESSAGE_OKAY", "smile"),
            _ => ("VH_RATE_MESSAGE_HAPPY", "grin"),
        };
        says.Text = Utils.texts.Format(key, GameSettings.ratingSetting.RatingReward);
        wulfric.Who = Wulfric.With(mood);
        rateBtn.Interactable = stars > 0;
    }

    void RateNow()
    {
        if (starSLD.Stars < StarSlider.Most && !switches.enableFeaturingRating)
        {
            // Calls the handler itself, because feedbackBtn is inactive while this switch is off.
            feedbackBtn.Clicked!();
            return;
        }
        if (switches.promptURL != "")
            Scene.Device.Open(switches.promptURL);
        if (starSLD.Stars == StarSlider.Most)
            hub.vhTracking.Track(Tracker.All, "RATING5STARS");
        Run(Vote);
    }

    void SendReview()
    {
        // The post office writes the letter to its file before sending, so the survey does not
        // depend on whether the vote below succeeds.
        hub.postOffice.Send(
            new()
            {
                to = ServiceAddresses.All.surveyMail,
                subject = "[VH-Rating] result from survey",
                text = Json.Write(
                    new Dictionary<string, object>(reasons.Zip(reasonNames, (reason, name) => KeyValuePair.Create(name, (object)reason.IsPicked)))
                    {
                        // Joins the seven true or false entries that the constructor takes from
                        // reasons; a name used twice in reasonNames would make it throw.
                        ["playfabID"] = hub.gameInfo.PlayfabId ?? "",
                        ["username"] = me.username,
                        ["rate"] = starSLD.Stars,
                        ["message"] = inputIF.Text,
                    }
                ),
            }
        );
        Run(Vote);
    }

    /// <summary>The server sends the reward by mail.</summary>
    async Task Vote()
    {
        hub.vhTracking.SendDDNATrackingRating(starSLD.Stars);
        hub.vhTracking.SendDDNATrackingRatingPromptVote(starSLD.Stars, GameSettings.ratingSetting.RatingReward);
        // On null the panel stays where it is and alreadyVoted stays unset, so closing it counts
        // as later.
        if (await Orders.Give(VHApi.RatingClaimReward(starSLD.Stars)) == null)
            return;
        me.rating.alreadyVoted = true;
        rewardTMP.Text = $"+{GameSettings.ratingSetting.RatingReward} <sprite=sapphire>";
        SetPanel(thanks, "VH_RATE_THANKS_TITLE", "grin");
    }
}
