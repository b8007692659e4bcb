namespace Vardholm.Client;

/// <summary>Leads to one of the pages of a screen.</summary>
public abstract class TabButton : TouchButton
{
    protected TabButton() => Sound = Sounds.EachTap;

    public Badge Badge { get; } = new();
}
