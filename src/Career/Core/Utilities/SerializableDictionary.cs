/*
 * Copies the entries into two parallel lists before storing and refills itself from them
 * afterwards, pairing by index.
 */
namespace HV;

/// <summary>A dictionary for stores that keep only lists.</summary>
public class SerializableDictionary<TKey, TValue> : Dictionary<TKey, TValue> where TKey : notnull
{
    public List<TKey> keys = [];
    public List<TValue> vals = [];

    public virtual void OnBeforeSerialize()
    {
        keys = [.. Keys];
        vals = [.. Values];
    }

    public virtual void OnAfterDeserialize()
    {
        if (keys.Count != vals.Count) throw new InvalidDataException($"{keys.Count} things in keys and {vals.Count} things in vals. Mismatch.");
        // Add throws on a key already present, so the dictionary must be empty here.
        foreach (var (key, value) in keys.Zip(vals)) Add(key, value);
    }
}
