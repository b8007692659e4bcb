namespace Vardholm.Client;

/// <summary>An event with one text argument. The listeners of a delivery are those registered when it began.</summary>
public sealed class UIEvent
{
    Action<string>[] listeners = [];

    public int Count => listeners.Length;

    public void AddListener(Action<string> listener) => listeners = [.. listeners, listener];

    public void RemoveListener(Action<string> listener) => listeners = [.. listeners.Where(l => l != listener)];

    /// <summary>A listener that fails is reported and does not keep the others from hearing.</summary>
    public void Invoke(string value, Action<object, Exception> failed)
    {
        foreach (var listener in listeners)
        {
            try
            {
                listener(value);
            }
            catch (Exception e)
            {
                failed(listener.Target ?? listener, e);
            }
        }
    }
}
