namespace Platform;

/// <summary>Small web requests. Addresses may come from the user, so schemes, size and time are limited.</summary>
public static class Http
{
    private const int LargestAnswer = 16 << 20;

    private static readonly TimeSpan Longest = TimeSpan.FromSeconds(15);
    private static readonly HttpClient Client = new() { Timeout = Longest, MaxResponseContentBufferSize = LargestAnswer };

    /// <summary>Answers in place of the network.</summary>
    internal static Func<string, HttpResult>? Scripted { get; set; }

    /// <summary>Fetches an address in the background; the answer comes on the main thread, once in every case.</summary>
    public static void Get(string url, Action<HttpResult> done)
    {
        var answer = Background.ToMain(done);
        if (Scripted is { } script) answer(script(url));
        else Task.Run(async () => answer(await Fetch(url)));
    }

    private static async Task<HttpResult> Fetch(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
            return new HttpResult(false, [], $"\"{url}\" is no web address");
        try
        {
            // looking up a host may outlast the client's own limit
            using var answer = await Client.GetAsync(uri).WaitAsync(Longest);
            return answer.IsSuccessStatusCode
                ? new HttpResult(true, await answer.Content.ReadAsByteArrayAsync())
                : new HttpResult(false, [], $"{(int)answer.StatusCode} {answer.ReasonPhrase}");
        }
        catch (Exception e)
        {
            // odd addresses fail in many ways, and whoever waits must hear of each
            return new HttpResult(false, [], e.Message);
        }
    }
}
