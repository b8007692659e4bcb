namespace Vardholm.Client;

/// <summary>Keeps the <see cref="Badge"/> it sits on at its counter: it pops in, bumps with each change and shrinks away at 0.</summary>
public sealed class NotificationUI : CounterListener
{
    /// <summary>Only a sign that there is something, without the number.</summary>
    public bool drawText = true;

    public int CurrentNotif { get; private set; }

    Badge Badge => (Badge)Node;

    protected override void Show(int value)
    {
        var last = CurrentNotif;
        CurrentNotif = value;
        if (value == last)
            return;
        if (value == 0)
        {
            Badge.Leaves(() => Badge.Count = 0);
            return;
        }
        if (drawText)
            Badge.Count = value;
        else
            Badge.Text = "!";
        if (last == 0)
            Badge.Pops();
        else
            Badge.Bumps();
    }
}
