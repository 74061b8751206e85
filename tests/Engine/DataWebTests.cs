/*
 * Runs WebRequest against a small HTTP server inside the test process. The constructor finds a
 * free port and starts Serve, which answers by path in the background while the test thread turns
 * frames in WaitFor until the requests are done. Dispose closes the server, and that ends Serve's
 * loop.
 */
using System.Collections;
using System.Net;
using System.Net.Sockets;
using System.Text;
using WebRequest = Engine.WebRequest;

namespace Tests;

public sealed class DataWebTests : World
{
    readonly HttpListener server = new();
    readonly string address;

    sealed class Caller : Component;

    public DataWebTests()
    {
        // Port 0 lets the system choose a free port. HttpListener needs a fixed number in its
        // prefix, so the number is read here and the port released before the server takes it.
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}/";
        }
        server.Prefixes.Add(address);
        server.Start();
        // Not awaited: Serve runs to its first wait and returns, and its loop goes on beside the
        // test.
        _ = Serve();
    }

    public override void Dispose()
    {
        // Closing makes the pending GetContextAsync throw while IsListening is false, which Serve
        // takes as its end.
        server.Close();
        base.Dispose();
    }

    [Fact]
    public void A_routine_posts_bytes_and_gets_the_answer()
    {
        var request = new WebRequest(address + "echo", [1, 2, 0, 255]) { Timeout = 15 };
        request.SetHeader("Content-Type", "application/byte-stream");
        request.SetHeader("Cookie", "token=a; b=c");
        int thread = 0;
        bool went = false;

        IEnumerator Ask()
        {
            yield return request.Send(_ => thread = Environment.CurrentManagedThreadId);
            went = true;
        }

        new GameObject("Caller").AddComponent<Caller>().StartRoutine(Ask());
        WaitFor(() => went);
        // The callback must run on the thread that turns the frames. The 0 set at the start is no
        // valid thread id, so a callback that never ran fails here too.
        Assert.Equal(Environment.CurrentManagedThreadId, thread);
        Assert.Equal((true, 200, 4L, 1f), (request.IsSuccess, request.Status, request.ReceivedBytes, request.Progress));
        Assert.Equal([1, 2, 0, 255], request.Data);
        Assert.Equal("POST application/byte-stream token=a; b=c", request.ReplyHeader("X-Asked"));
        // The server sends two Set-Cookie headers. They come back joined by a comma, and the name
        // is found in lower case.
        Assert.Equal("one=1,two=2", request.ReplyHeader("set-cookie"));
        Assert.NotEmpty(request.ReplyHeader("Date"));
    }

    [Fact]
    public void Refusals_silence_and_giving_up_are_told_apart()
    {
        var refused = new WebRequest(address + "missing").Send();
        var slow = new WebRequest(address + "slow") { Timeout = 0.3f }.Send();
        var nobody = new WebRequest("http://127.0.0.1:1/").Send();
        // A malformed address must not throw here. It has to end as a finished request with a
        // NetworkError.
        var nowhere = new WebRequest("http://[no address").Send();
        bool told = false;
        var dropped = new WebRequest(address + "slow").Send(_ => told = true);
        dropped.Abort();
        WaitFor(() => refused.IsDone && slow.IsDone && nobody.IsDone && nowhere.IsDone);
        // A 404 is still an answer: Status and Text are filled, Error names the code and
        // NetworkError stays null. The silent server below gives status 0 and a NetworkError
        // instead.
        Assert.Equal((404, null, "HTTP 404", "no"), (refused.Status, refused.NetworkError, refused.Error, refused.Text));
        Assert.Equal((0, "Request timeout"), (slow.Status, slow.NetworkError));
        Assert.NotNull(nobody.NetworkError);
        Assert.NotNull(nowhere.NetworkError);
        // An aborted request counts as done without success, and its callback stays silent
        // although frames have passed since.
        Assert.Equal((true, false, false), (dropped.IsDone, dropped.IsSuccess, told));
    }

    static void WaitFor(Func<bool> done)
    {
        // Up to 2000 rounds of at least 5 ms, so about ten seconds or more before the assert
        // fails.
        for (int i = 0; i < 2000 && !done(); i++)
        {
            Frame.Tick();
            Thread.Sleep(5);
        }
        Assert.True(done());
    }

    async Task Serve()
    {
        while (server.IsListening)
        {
            HttpListenerContext asked;
            try
            {
                asked = await server.GetContextAsync();
            }
            catch (Exception) when (!server.IsListening)
            {
                return;
            }
            var answer = asked.Response;
            // "/slow" has no case, so its response is left open without an answer. The timeout and
            // the abort depend on that.
            switch (asked.Request.Url.AbsolutePath)
            {
                case "/echo":
                    answer.AddHeader("X-Asked", $"{asked.Request.HttpMethod} {asked.Request.ContentType} {asked.Request.Headers["Cookie"]}");
                    answer.Headers.Add("Set-Cookie", "one=1");
                    answer.Headers.Add("Set-Cookie", "two=2");
                    await asked.Request.InputStream.CopyToAsync(answer.OutputStream);
                    answer.Close();
                    break;
                case "/missing":
                    answer.StatusCode = 404;
                    answer.Close(Encoding.UTF8.GetBytes("no"), false);
                    break;
            }
        }
    }
}
