using System.Globalization;

namespace Common;

public static partial class Util
{
    /// <summary>The row of a list at this index; a copy of the template, or of the first row, is added when there are too few.</summary>
    public static SceneObject getListItem(SceneObject list, int idx, SceneObject? template = null)
    {
        if (idx < list.Children.Count) return list.Children[idx];
        var row = (template ?? list.Children[0]).Clone(list);
        row.SetActive(true);
        return row;
    }

    /// <summary>The place of a node against an ancestor, by local positions.</summary>
    public static Vector2 CalculateRelativePosition(SceneObject root, SceneObject node)
    {
        var sum = Vector2.Zero;
        for (var o = node; o != null && o != root; o = o.Parent)
            sum += new Vector2(o.Transform.LocalPosition.X, o.Transform.LocalPosition.Y);
        return sum;
    }

    /// <summary>Where two endless lines cross; false when they are parallel.</summary>
    public static bool LineIntersection(Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3, out Vector2 intersection)
    {
        intersection = Vector2.Zero;
        var d = (p1.X - p0.X) * (p3.Y - p2.Y) - (p1.Y - p0.Y) * (p3.X - p2.X);
        if (d == 0) return false;
        var t = ((p0.Y - p2.Y) * (p3.X - p2.X) - (p0.X - p2.X) * (p3.Y - p2.Y)) / d;
        intersection = p0 + t * (p1 - p0);
        return true;
    }

    /// <summary>1.2.3 gives 10203; 0 when a part is no number.</summary>
    public static uint VersionStrToNum(string vstr)
    {
        uint[] worth = [10000, 100, 1];
        uint sum = 0;
        var parts = vstr.Split('.');
        for (var k = 0; k < parts.Length; k++)
        {
            if (!uint.TryParse(parts[k], NumberStyles.None, CultureInfo.InvariantCulture, out var n)) return 0;
            if (k < worth.Length) sum += n * worth[k];
        }
        return sum;
    }
}
