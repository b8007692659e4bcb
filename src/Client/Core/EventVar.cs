namespace Vardholm.Client;

/// <summary>A value that tells its listeners, in the order in which they registered, when it is set.</summary>
public sealed class EventVar<T>
{
    public delegate T Adder(T current, T addend);
    public delegate bool Comparer(T current, T next);

    T _value = default!;
    Action<T>? OnRefresh;

    public T value => _value;

    public T RegisterAndGetValue(Action<T> callback)
    {
        OnRefresh += callback;
        return _value;
    }

    public void RegisterAndCallback(Action<T> callback)
    {
        OnRefresh += callback;
        callback(_value);
    }

    public void Unregister(Action<T> callback) => OnRefresh -= callback;

    /// <summary>Tells the listeners also when the value stays the same.</summary>
    public void SetValue(T newValue)
    {
        _value = newValue;
        OnRefresh?.Invoke(newValue);
    }

    /// <summary>Does nothing when the comparer calls the two values equal.</summary>
    public void SetValue(T newValue, Comparer comparerFunction)
    {
        if (!comparerFunction(_value, newValue))
            SetValue(newValue);
    }

    public void AddValue(T addValue, Adder adderFunction) => SetValue(adderFunction(_value, addValue));
}
