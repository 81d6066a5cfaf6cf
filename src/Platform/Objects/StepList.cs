using System.Runtime.InteropServices;

namespace Platform;

/// <summary>The components that take part in one step of the loop, by order and then by time of enabling.</summary>
internal sealed class StepList(Callback callback)
{
    private readonly record struct Place(Component Component, int Term);

    private readonly List<Place> places = [], joining = [];

    public void Add(Component c)
    {
        if ((c.Type.Callbacks & callback) != 0) joining.Add(new Place(c, c.Term));
    }

    public void Clear()
    {
        places.Clear();
        joining.Clear();
    }

    /// <summary>Calls all that are on; what joins or leaves meanwhile counts from now on.</summary>
    public void Run(Action<Component> call)
    {
        Settle();
        // the list itself only changes in Settle, which the calls cannot reach while a step runs
        foreach (var p in CollectionsMarshal.AsSpan(places))
        {
            if (!p.Component.IsOn || p.Component.Term != p.Term) continue;
            try
            {
                call(p.Component);
            }
            catch (Exception e)
            {
                Faults.Report(p.Component, callback.ToString(), e);
            }
        }
    }

    /// <summary>Lets go of what has left and takes in what has joined. Steps that run rarely must be told, or they would keep the dead.</summary>
    public void Settle()
    {
        places.RemoveAll(static p => !p.Component.IsOn || p.Component.Term != p.Term);
        foreach (var p in joining)
        {
            if (!p.Component.IsOn || p.Component.Term != p.Term) continue;
            var at = places.Count;
            while (at > 0 && places[at - 1].Component.Type.Order > p.Component.Type.Order) at--;
            places.Insert(at, p);
        }
        joining.Clear();
    }
}
