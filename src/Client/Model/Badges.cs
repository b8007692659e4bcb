namespace Vardholm.Client;

/// <summary>The badge counters that the store keeps.</summary>
public static class Badges
{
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
        BattleReport = "NotificationBattleReport";
}
