namespace Vardholm.Engine;

/// <summary>Keeps what was used lately: texts that count down would fill a plain dictionary.</summary>
sealed class Recent<TKey, TValue>(int many)
    where TKey : notnull
{
    Dictionary<TKey, TValue> young = [],
        old = [];

    public TValue Get(TKey key, Func<TKey, TValue> make)
    {
        if (young.TryGetValue(key, out var value))
            return value;
        if (!old.TryGetValue(key, out value))
            value = make(key);
        if (young.Count >= many)
            (young, old) = ([], young);
        return young[key] = value;
    }

    public void Clear()
    {
        young.Clear();
        old.Clear();
    }
}
