namespace Vardholm.Client;

/// <summary>The end of the onboarding: the real world takes over.</summary>
partial class TutorialController
{
    const double secondsBetweenTries = 3;

    public void FinishTutorial()
    {
        UIEventManager.TriggerEvent(Events.HideTutoSlider);
        hub.preferences.Set(Done, 1);
        UIEventManager.TriggerEvent(Events.GUI_ACTIVE_ALL);
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.ShowUI));
        Run(HandOver);
        UIEventManager.TriggerEvent(Events.AUDIO_THEME, "Main");
        OnEndTutoDelegate?.Invoke();
        me.gold = GameSettings.tutorialRewardFirstLevelUp + GameSettings.tutorialRewardSecondLevelUp + GameSettings.tutorialRewardThirdLevelUp;
        hub.harvestManager.Init();
    }

    /// <summary>
    /// The server takes the outcome once, however often it is told. Only then is the onboarding over for the account: whoever loses the line
    /// or leaves before that goes on from the last checkpoint.
    /// </summary>
    async Task HandOver()
    {
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "lock");
        try
        {
            var (first, second) = (TutorialStep.Special.FIRST_NEUTRAL, TutorialStep.Special.SECOND_NEUTRAL);
            var result = VHApi.CompleteTutorial(tutorialFSM.GetSpecialPosCityId(second), tutorialFSM.GetSpecialPosCityId(first));
            VHResponseInfo? answer;
            while ((answer = await hub.httpService.ISendRequest(result, VHService.Base)) == null)
                await RealSeconds(secondsBetweenTries);
            Log.Info("FINISH TUTORIAL " + answer.dataAsText);
            SaveStep(PFUserData.TUTORIAL_STEP_COMPLETED_VALUE);
            hub.gameInfo.pFUserData.haveFinishedTutorial = true;
            if (me.level < GraduateLevel)
                Reach(3); // it was skipped
            await LoadData();
        }
        finally
        {
            UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "unlock");
        }
    }

    async Task LoadData()
    {
        if (currentFakeSkillChoise != "")
            await SavingSkills(currentFakeSkillChoise);
        me.SetValorPoint(GameSettings.tutorialEndValorPoint);
        await hub.dataService.ReadAnew(); // who begins late in a season finds more than he has played for
        hub.gameInfo.SetInTutorial(false);
        hub.mapRegionCreator.AskForCities();
        hub.gameData.SaveGameData(); // the server knows nothing of its battles
        hub.KeepUpToDate();
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.UnlockCamera));
        hub.achievementManager.SetAchievement("TUT_LVL", me.level);
        hub.seasonController.Welcome();
    }

    static async Task SavingSkills(string json)
    {
        hub.vhTracking.Track(Tracker.All, "CHANGE_SKILL");
        var added = Json.Read<Dictionary<int, int>>(json);
        if (await hub.httpService.ISendRequest(SavingPanelScript.Learn(added), VHService.Base) is not { vhCode.code: 201 })
            return;
        hub.achievementManager.SetAchievement("SKP_1", 1);
        foreach (var (skill, more) in added)
            me.skillTree[skill] = me.skillTree.GetValueOrDefault(skill) + more;
    }
}
