namespace HV;

/// <summary>Older saves kept the players and teams of their careers in lists, each under its place there.</summary>
internal sealed class OldSlots<T>(IList<T> slots, IList<int> reclaimed, Action changed) where T : class, new()
{
    public T? LoadArchive(int slot) => slot >= 0 && slot < slots.Count ? slots[slot] : null;

    /// <summary>Empties a slot for its next user.</summary>
    public void MarkReclaimed(int slot)
    {
        if (LoadArchive(slot) == null) return;
        slots[slot] = new T();
        if (!reclaimed.Contains(slot)) reclaimed.Add(slot);
        changed();
    }

    /// <summary>An emptied slot, the longest free first; -1 when there is none.</summary>
    public T? TryGetReclaimed(out int slot)
    {
        slot = reclaimed.Count > 0 ? reclaimed[0] : -1;
        if (slot < 0) return null;
        reclaimed.RemoveAt(0);
        changed();
        return slots[slot] = new T();
    }

    public int CreateArchive(out T archive)
    {
        if (TryGetReclaimed(out var slot) is { } free)
        {
            archive = free;
            return slot;
        }
        slots.Add(archive = new T());
        changed();
        return slots.Count - 1;
    }
}
