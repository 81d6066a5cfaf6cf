/*
 * Holds one event value with its name and renders it for the service or the log; an int passed in
 * widens to long.
 */
using System.Globalization;

namespace HV;

public static partial class EventLog
{
    /// <summary>A named value of an event.</summary>
    public sealed class Param
    {
        private readonly object value;

        public Param(string name, string value) => (paramname, this.value) = (name, value);
        public Param(string name, long value) => (paramname, this.value) = (name, value);
        public Param(string name, double value) => (paramname, this.value) = (name, value);

        public string paramname { get; }

        public KeyValuePair<string, object> ToServiceParameter() => new(paramname, value);

        /// <summary>
        /// Doubles get group separators and four decimals, so 1234.5 is logged as 1,234.5000 in any
        /// culture.
        /// </summary>
        public string ToGeneralLog() => string.Format(CultureInfo.InvariantCulture, value is double ? "{0}:{1:N4}" : "{0}:{1}", paramname, value);
    }
}
