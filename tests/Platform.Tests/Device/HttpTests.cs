/*
 * Asks a small web server inside the test process for answers through Http.Get. The constructor
 * finds a port and starts Serve in the background, which answers by path until Dispose closes the
 * listener. The test ticks the loop until the callback has come, then checks its result and its
 * thread.
 */
using System.Net;

namespace Platform.Tests.Device;

public sealed class HttpTests : IDisposable
{
    private readonly HttpListener server = new();
    private readonly string address;

    public HttpTests()
    {
        Loop.Reset();
        // Port 0 lets the system choose a free one. HttpListener needs a number in its prefix, so
        // the port is read here and given back before the server takes it.
        using var free = new System.Net.Sockets.TcpListener(IPAddress.Loopback, 0);
        free.Start();
        address = $"http://localhost:{((IPEndPoint)free.LocalEndpoint).Port}/";
        free.Stop();
        server.Prefixes.Add(address);
        server.Start();
        _ = Task.Run(Serve);
    }

    public void Dispose()
    {
        server.Close();
        Loop.Reset();
    }

    private async Task Serve()
    {
        while (true)
        {
            // Closing the listener makes this wait throw, which is how the endless loop ends.
            var context = await server.GetContextAsync();
            var path = context.Request.Url!.AbsolutePath;
            context.Response.StatusCode = path == "/none" ? 404 : 200;
            try
            {
                // The huge answer is 20 MiB; the client has to refuse it rather than hold it. A
                // 404 sends three bytes too, but the result must have none.
                await context.Response.OutputStream.WriteAsync(new byte[path == "/huge" ? 20 << 20 : 3]);
                context.Response.Close();
            }
            catch (HttpListenerException)
            {
                // the client had enough
            }
        }
    }

    [Theory]
    [InlineData("picture", true, 3, "")]
    [InlineData("none", false, 0, "404")]
    [InlineData("huge", false, 0, "buffer")]
    [InlineData("file:///etc/hosts", false, 0, "no web address")]
    [InlineData("http://\u00AD/", false, 0, "")] // a host that vanishes when it is written out
    public void An_answer_comes_once_and_on_the_main_thread(string path, bool ok, int bytes, string error)
    {
        var answers = new List<(HttpResult Result, int Thread)>();
        // Text with a colon is a whole address and goes out unchanged; the rest are paths on the
        // local server.
        Http.Get(path.Contains(':') ? path : address + path, r => answers.Add((r, Environment.CurrentManagedThreadId)));
        Patiently.TickUntil(() => answers.Count > 0);
        var (result, thread) = Assert.Single(answers);
        Assert.Equal((ok, bytes, Environment.CurrentManagedThreadId), (result.Ok, result.Bytes.Length, thread));
        Assert.Contains(error, result.Error);
    }
}
