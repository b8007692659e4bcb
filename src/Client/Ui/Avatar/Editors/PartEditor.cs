namespace Vardholm.Client;

/// <summary>
/// A page on which the player chooses parts: what they look like together, a row for each category, and all parts of the open one.
/// Closing it hands the new list over to be saved; there is no button for that.
/// </summary>
public abstract partial class PartEditor : Component
{
    PartCategory open = null!;

    /// <summary>Whose look is changed; none takes the own player.</summary>
    public MyPlayerData? Player { get; init; }

    protected abstract IReadOnlyList<PartCategory> Categories { get; }

    /// <summary>The bus event that saves.</summary>
    protected abstract string SaveEvent { get; }

    /// <summary>Whom the parts must suit.</summary>
    protected RaceMask Race { get; set; } = RaceMask.Panther;

    protected MyPlayerData Me => Player ?? GameManager.Data!.player;

    /// <summary>What is edited here, and what stays as it is.</summary>
    protected abstract AvatarCustoScriptable[] Edited { get; }
    protected abstract AvatarCustoScriptable[] Rest { get; }

    protected AvatarCustoScriptable[] Chosen => With(null, null);

    /// <summary>A category with one part or none has nothing to choose.</summary>
    IEnumerable<PartCategory> Shown => Categories.Where(category => category.Choice.Length > 1);

    /// <summary>The whole look of the player as it would be saved.</summary>
    public string[] GetCustoList() => [.. Chosen.Concat(Rest).Select(part => part._id)];

    /// <summary>Neither order nor repetition counts.</summary>
    public bool HasChange() => !Edited.Concat(Rest).Select(part => part._id).ToHashSet().SetEquals(GetCustoList());

    protected override void OnEnable()
    {
        Offer();
        foreach (var category in Categories)
            category.Find(Edited);
        Show();
    }

    protected override void OnDisable()
    {
        if (HasChange())
            UIEventManager.TriggerEvent(SaveEvent, Json.Write(GetCustoList()));
    }

    protected void Offer()
    {
        foreach (var category in Categories)
            category.Offer(Race);
    }

    /// <summary>The look with another part in one category.</summary>
    protected AvatarCustoScriptable[] With(PartCategory? category, AvatarCustoScriptable? part) =>
        [.. Categories.Select(c => c == category ? part : c.Chosen).OfType<AvatarCustoScriptable>()];

    void Step(PartCategory category, int by)
    {
        category.Step(by);
        Open(category);
    }

    void Open(PartCategory category)
    {
        open = category;
        Show();
    }

    void Choose(int index)
    {
        open.Choose(index);
        Show();
    }
}
