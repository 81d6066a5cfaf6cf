/*
 * Finds entries through a dictionary and keeps their order of use in a linked list, least recent
 * first. The dictionary holds the list nodes themselves, so a hit moves to the end without a
 * search. Both collections must change together.
 */
using System.Diagnostics.CodeAnalysis;

namespace LRUCache;

/// <summary>A map that forgets what was asked for longest ago.</summary>
public sealed class LRUCache<TKey, TValue>(
    int capacity, Action? OnRemoveItem = null, Action<TValue>? OnPreRemoveItem = null, Func<bool>? ExpiredCondition = null)
    where TKey : notnull
{
    private readonly Dictionary<TKey, LinkedListNode<(TKey Key, TValue Value)>> m_dic = new(capacity);
    private readonly LinkedList<(TKey Key, TValue Value)> m_list = [];

    public int Count => m_list.Count;

    public TValue? this[TKey key]
    {
        get => Get(key);
        set => Set(key, value!);
    }

    /// <summary>A new entry drives out one old one when the map is full or the extra condition holds.</summary>
    public void Set(TKey key, TValue value)
    {
        // A known key is replaced in its node: nothing is driven out and no callback runs.
        if (m_dic.TryGetValue(key, out var known))
        {
            known.Value = (key, value);
            Touch(known);
            return;
        }
        // With capacity 2 and A, B stored, reading A and then adding C drops B.
        if (m_list.First is { } oldest && (Count >= capacity || ExpiredCondition?.Invoke() == true))
        {
            // Called while the entry is still in the map; OnRemoveItem follows once it is gone,
            // before the new one is added.
            OnPreRemoveItem?.Invoke(oldest.Value.Value);
            Remove(oldest.Value.Key);
            OnRemoveItem?.Invoke();
        }
        m_dic[key] = m_list.AddLast((key, value));
    }

    public TValue? Get(TKey key) => TryGetValue(key, out var value) ? value : default;

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        value = default;
        if (!m_dic.TryGetValue(key, out var node)) return false;
        Touch(node);
        value = node.Value.Value;
        return true;
    }

    public void Remove(TKey key)
    {
        // Runs no callbacks, so a caller must release the value itself.
        if (m_dic.Remove(key, out var node)) m_list.Remove(node);
    }

    public void Clear()
    {
        m_dic.Clear();
        m_list.Clear();
    }

    private void Touch(LinkedListNode<(TKey, TValue)> node)
    {
        // A node must be detached first, as AddLast throws for one that is still in a list.
        m_list.Remove(node);
        m_list.AddLast(node);
    }
}
