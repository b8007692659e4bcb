namespace Vardholm.Client;

// What the rest of the client needs of items, skills and advisors until src/Client/Progression has it.

public sealed class InventoryItemDabaBase : Component;

public sealed class SkillDatabase;

public sealed class SkillsSoldierBundle : Component;

public sealed class SkillsManager : Component
{
    public float GetSkill(int skillId, bool skillTreeOnly = false) => 0;

    public float GetSkillByTempleId(int skillDescriptionId, bool getTemplar = false) => 0;

    public void InitSkillsFromTemples() { }
}

public sealed class XPController : Component
{
    public void Init() { }

    public void CheckXP() { }
}

public sealed class IdleRecruiter : Component
{
    public void Init() { }
}

public sealed class WatcherBtn : Component
{
    public void Init() { }
}

public sealed class HarvestManager : Component
{
    /// <summary>What was won, and where on the window, in pixels.</summary>
    public sealed class AmountAndLoc
    {
        public int amount;
        public float locx,
            locy,
            locz;
    }

    /// <summary>Takes the tap when the treasure lies there.</summary>
    public bool IsTreasure(Loc position) => false;

    public void Init() { }
}
