using System.Text;

namespace Platform;

/// <summary>The answer to a web request; without one, or with an error status, <paramref name="Error"/> says why and there are no bytes.</summary>
public sealed record HttpResult(bool Ok, byte[] Bytes, string Error = "")
{
    public string Text => Encoding.UTF8.GetString(Bytes);
}
