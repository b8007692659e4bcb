namespace Vardholm.Client;

/// <summary>Something that the shop sells for sapphires: how it is shown, ordered and received. Its price is the one that the player has seen.</summary>
public abstract class ShopDetail(int price)
{
    public int Price => price;

    public abstract string Title { get; }
    public abstract VHRequestInfo Order { get; }

    /// <summary>Its name in the books.</summary>
    public abstract string Transaction { get; }

    /// <summary>The goods as <see cref="Goods"/> draws them; empty where they are revealed like a reward instead, without thanks.</summary>
    public virtual string Ware => "";

    public abstract Widget Picture();

    /// <summary>What there is to know before buying.</summary>
    public abstract IEnumerable<Widget> Facts();

    /// <summary>Hands the goods over and tells what they were. None when the answer cannot be read.</summary>
    public abstract RewardData? Receive(VHResponseInfo answer);

    /// <summary>It is no longer on offer.</summary>
    public virtual bool IsOver => false;

    /// <summary>The player has it for good.</summary>
    public virtual bool IsOwned => false;

    /// <summary>What he may do with it then.</summary>
    public virtual string UseKey => "VH_SKINS_OWNED";

    /// <summary>None when there is nothing to do.</summary>
    public virtual Func<Task>? Use => null;

    /// <summary>More of it can be bought at once.</summary>
    public virtual bool StaysOpen => false;

    /// <summary>How the shopkeeper thanks.</summary>
    public virtual string Thanks => "hard_selling";

    /// <summary>After the thanks.</summary>
    public virtual void Then() { }

    /// <summary>An icon and what it stands for.</summary>
    protected static Row Point(string icon, string text, params Component[] parts) =>
        new()
        {
            Gap = 20,
            Height = 84,
            Children =
            [
                new Icon(icon, 64),
                new Label
                {
                    Text = text,
                    Style = Theme.Body.At(32),
                    Strong = Theme.Ink,
                    Lines = 2,
                    Grow = 1,
                    Components = parts,
                },
            ],
        };
}
