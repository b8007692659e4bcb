namespace Vardholm.Client;

/// <summary>A dictionary that can be stored as two parallel lists, which hold its content only between the two hooks.</summary>
public class SerializableDictionary<K, V> : Dictionary<K, V>
    where K : notnull
{
    public List<K> keys = [];
    public List<V> values = [];

    public void OnBeforeSerialize()
    {
        keys = [.. Keys];
        values = [.. Values];
    }

    public void OnAfterDeserialize()
    {
        Clear();
        if (keys.Count != values.Count)
            throw new InvalidOperationException(
                $"there are {keys.Count} keys and {values.Count} values after deserialization. Make sure that both key and value types are serializable."
            );
        for (int i = 0; i < keys.Count; i++)
            Add(keys[i], values[i]);
    }
}
