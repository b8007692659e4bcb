/*
 * Gives each badge counter a string key, so that the code that sets a counter and the code that
 * shows it can agree on one constant. The keys follow no single pattern (NotificationLootBox,
 * NotifClan, messageClanNotif), so none can be built from the name of its constant.
 */
namespace Vardholm.Client;

/// <summary>The counters that badges show.</summary>
public static class Badges
{
    /// <summary>
    /// Constants are compiled into the code that uses them, so another assembly sees a changed key
    /// only after it is rebuilt.
    /// </summary>
    public const string SkillPoints = "NotificationSkillPoints",
        LootBox = "NotificationLootBox",
        Chest = "NotificationChest",
        BigChest = "NotificationBigChest",
        Box = "NotificationBox",
        BigBox = "NotificationBigBox",
        LootCase = "NotificationLootCase",
        BigLootCase = "NotificationBigLootCase",
        UnusedGem = "NotifUnusedGem",
        MovementFrom = "NotificationMovementFrom",
        MovementTo = "NotificationMovementTo",
        BattleReport = "NotificationBattleReport",
        QuestAndAchievement = "NotifQuestAndAchievement",
        QuickShowMission = "QuickShowMissionNotif",
        Calendar = "NotifCalendar",
        Clan = "NotifClan",
        ClanMessages = "messageClanNotif",
        ClanEvents = "eventClanNotif",
        ClanInvitations = "invitClanNotif",
        NoClan = "innoClanNotif",
        ClanApplicants = "AdminClanInvitNotif",
        ClanGift = "NotifDon",
        ClanFeed = "notifClanFeed",
        ClanMail = "NotifInternalMessagesGameplay",
        Mail = "NotifInternalMessagesSystem",
        News = "NotifNews",
        GamePlayEvent = "NotifGamePlayEvent",
        GemsInShop = "GemRefreshedInShop",
        Sponsorship = "NotifParain";
}
