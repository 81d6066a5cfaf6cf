using System.Globalization;

namespace HV;

public static partial class EventLog
{
    /// <summary>A named value of an event.</summary>
    public sealed class Param
    {
        private readonly string name, text;

        public Param(string name, string value) => (this.name, text) = (name, value);
        public Param(string name, long value) : this(name, value.ToString(CultureInfo.InvariantCulture)) { }
        public Param(string name, double value) : this(name, value.ToString("N4", CultureInfo.InvariantCulture)) { }

        public string ToGeneralLog() => $"{name}:{text}";
    }
}
