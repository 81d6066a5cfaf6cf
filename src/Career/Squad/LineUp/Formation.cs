using System.Globalization;
using System.Text;

namespace Common;

/// <summary>Where each player of a team stands, as the match engine wants to know it.</summary>
public sealed partial class Formation
{
    public List<FormationEntry> Entrys { get; private set; } = [];
    public string Id { get; set; } = "";

    public override string ToString()
    {
        var text = new StringBuilder();
        for (var i = 0; i < Entrys.Count; i++)
        {
            var (role, place) = (Entrys[i].Role, Entrys[i].Position);
            text.Append($"<p{i + 1}>\n<position>{Short(place.X)},{Short(place.Y)}</position>\n<role>{role}</role>\n</p{i + 1}>\n");
        }
        return text.ToString();
    }

    /// <summary>Two decimals; what rounds to zero has no sign.</summary>
    private static string Short(float value) => value.ToString("0.00;-0.00;0.00", CultureInfo.InvariantCulture);
}
