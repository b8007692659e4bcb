/*
 * Writes the state of the attack and its plan into the widgets. ShowSides needs only the target
 * and an owner, so it runs once with the owner on the map and again with the one the server names.
 * ShowDetails needs the plan: it decides which facts fit this target and ends in OnMoveSlider,
 * which calls ShowNumbers. ShowNumbers runs again after each change of soldiers, source, hurry or
 * player data, and refreshes the remark and the warning too.
 */
namespace Vardholm.Client;

partial class ConfirmAttackPanel
{
    void ShowSides(PlayerData? owner)
    {
        bool isTemple = attack.Target.isTemple,
            isMine = Utils.isMe(owner?._id);
        window.TitleKey = isMine ? "VH_ATK_MOVE_TITLE" : "VH_ATK_ATTACK";
        playerSide.Show(me);
        // Both advisors go dark until ShowDetails knows whether the target is foreign; otherwise
        // those of the last target would linger.
        buffCommander.Active = buffWM.Active = false;
        opponentSide.Show(owner ?? PlayerData.neutral);
        // Made transparent rather than inactive when the player moves soldiers between his own
        // cities.
        opponentSide.Opacity = isMine ? 0 : 1;
        cityTMP.Text = attack.Target.name;
        (cityPicture.Building, cityPicture.Dusk) =
            isTemple ? ("place-temple", true)
            : isMine ? ("place-city", false)
            : owner == null ? ("place-town", false)
            : ("place-city-red", true);
        (cityLevel.Active, templeBonus.Active) = (!isTemple, isTemple);
        cityLevel.Level = attack.Target.level;
        cityLevel.Face =
            isMine ? Theme.Lacquer
            : owner == null ? Theme.Grey
            : Theme.Red;
        templeBonus.Icon = isTemple ? SkillDatabase.IconOf(attack.Target) : "";
    }

    void ShowDetails()
    {
        ShowWhyNot();
        // ConfirmAttack locked it for the last order, so a newly opened panel has to unlock it.
        attackBTN.Interactable = true;
        notification.Active = CanDisplayToggle(GameSettings.notifMovementBronzeLevel);
        bool isForeign = !plan!.IsMine,
            isCommander = isForeign && me.IsCommanderOn,
            isSummed = isCommander || IsNobodys; // who has no lord has no secret skills
        (totalAtk.Active, totalDef.Active, totalXp.Active) = (isSummed, isSummed, isCommander);
        (cityWall.Active, seen.Active, inside.Active) = (isForeign && !isSummed, isForeign && !isSummed, !isForeign);
        (buffCommander.Active, buffWM.Active) = (isCommander, isForeign && me.IsWeaponMasterOn);
        // The first one is a scout, and the second is still to be raised to all.
        bool beginsSmall = hub.tutorialFSM.CurrentStateId is "OnBoarding04" or "OnBoarding05" or "OnBoarding12Target" or "OnBoarding12All";
        // Comes last because it fills in the numbers of the facts chosen above.
        OnMoveSlider(beginsSmall ? 0 : unitSelection.Wanted);
    }

    /// <summary>
    /// Needs a plan, since WhyNot reads it. The form and the refusal are never shown together.
    /// </summary>
    void ShowWhyNot()
    {
        var reason = WhyNot();
        send.Active = reason == null;
        refusal.Show(reason);
    }

    /// <summary>What depends on the number of soldiers.</summary>
    void ShowNumbers()
    {
        // This can only take a hurry back, never grant one. It has to come first, as the lines
        // below read the result.
        plan!.IsHurried &= CanHurry && plan.Time * GameSettings.accelFactor >= shortest;
        // A hurried order keeps its switch so that it can be undone. One that is not hurried needs
        // more than 30 seconds; at exactly 30 the switch is hidden.
        speedUp.Active = CanHurry && (plan.IsHurried || plan.Time > shortest);
        speedUpToggle.On = plan.IsHurried;
        speedUpPlayerCount.Text = Utils.texts.Format("VH_ATK_HURRY", me.freeSpeedUp);
        unitSelection.Show(plan.Soldiers, attack.From);
        // The staged armies of the onboarding travel for a fixed time, whatever the plan works
        // out.
        var time = hub.gameInfo.IsInOnboardingTutorial ? OnboardingOrder.Travel : plan.Time;
        travelTime.Show(Utils.FormatDate2Infos(time), plan.IsHurried ? Theme.Gain : null);
        // No colour, thus no verdict, for a scout or for a city of nobody whose army was not seen.
        totalAtk.Show(
            NumberFormat.Format(plan.Attack),
            plan.IsScout || IsNobodys && plan.Seen == null ? null
                : plan.IsBeaten ? Theme.Loss
                : Theme.Gain
        );
        // The question mark says that an unseen army is missing from the sum.
        totalDef.Show(NumberFormat.Format(plan.Defence) + (plan.Seen == null ? " + ?" : ""));
        totalXp.Show("+" + NumberFormat.Format(Math.Floor(plan.Experience)));
        cityWall.Show(NumberFormat.Format(plan.Wall));
        seen.Show(plan.Seen is { } army ? NumberFormat.Format(army) : "?");
        inside.Show(NumberFormat.Format(Math.Floor(attack.Target.armyAmount)));
        (attackBTN.Key, attackBTN.Icon) =
            plan.IsMine ? ("VH_ATK_MOVE", "move")
            : plan.IsScout ? ("VH_ATK_SCOUT", "spyglass")
            : ("VH_ATK_ATTACK", "attack");
        ShowRemark();
        // Without a commander, an owned city is judged by its wall alone: 40 soldiers against a
        // wall of 50 bring the warning, 50 do not. Temples, scouts and moves never do.
        warning.Key = IsTooWeak ? "VH_ATK_BEATEN" : "";
        warningLine.Active = warning.Key != "";
    }

    void ShowRemark()
    {
        // The first case that fits wins. OnUpdate calls this again for foreign targets, so the
        // text can change without any input.
        remark.Text =
            plan!.IsMine ? ""
            : plan.IsScout ? Utils.Text("VH_ATK_SCOUTING")
            : plan.IsUnwilling ? Utils.Text("VH_ATK_UNWILLING")
            : player == null || IsTooWeak ? "" // the factor is for victors
            : Reward();
        remarkLine.Active = remark.Text != "";
        unseen.Active = plan is { IsMine: false, IsScout: false, IsUnwilling: false, Seen: null };
    }

    /// <summary>
    /// A factor of 0.8 is written as 80 in the colour of a loss; exactly 1 counts as a gain. The
    /// time left for the wall is added only while some remains, and not for temples.
    /// </summary>
    string Reward()
    {
        remark.Strong = plan!.Factor < 1 ? Theme.Loss : Theme.Gain;
        var text = Utils.texts.Format("VH_ATK_FACTOR", ReportText.Opponent(plan.Factor), plan.Factor * 100);
        return plan.WallRest > TimeSpan.Zero && !attack.Target.isTemple
            ? text + " " + Utils.texts.Format("VH_ATK_WALLXP", Utils.FormatDate1Infos(plan.WallRest))
            : text;
    }
}
