/*
 * Measures how many uploads a second the server answers when 200 clients each send the next one as
 * soon as the last is answered. Run starts the server as a child process, logs every player in
 * through Enter, then lets all Upload loops run against one shared stopwatch. Ask carries each
 * request, encrypting the body and decrypting the reply.
 */
using System.Diagnostics;
using System.Security.Cryptography;
using Newtonsoft.Json.Linq;
using QTK;

namespace Bench;

/// <summary>The server alone, with many players on this computer who upload as fast as it answers.</summary>
sealed class Serving : IMeasure
{
    const int Players = 200, Seconds = 5, RecordsEach = 5;

    public string Name => "The server alone";

    public void Run(Report report)
    {
        string program = Path.Combine(ContentFolder.Find(), "..", "serve", "VornelServer.dll");
        // Port 0 lets the system pick a free port, so the real address is known only from what the
        // server prints.
        string[] arguments = [program, "--urls", "http://127.0.0.1:0", "--data", DataFolder.File("served")];
        using var server = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true });
        try
        {
            // Blocks until the server prints its first line, whose last word must be the address.
            var address = new Uri(server.StandardOutput.ReadLine().Split(' ')[^1]);
            // Waits until everyone has entered, which keeps the logins out of the measured time.
            var players = Task.WhenAll(Enumerable.Range(0, Players).Select(_ => Enter(address))).Result;
            var watch = Stopwatch.StartNew();
            double[] times = [.. Task.WhenAll(players.Select(player => Upload(player, watch))).Result.SelectMany(own => own)];
            report.Add($"uploads from {Players} players", times.Length / watch.Elapsed.TotalSeconds, "a second");
            report.Add("each waits", times);
        }
        finally
        {
            // Runs after a failed measurement too, so the child process does not outlive Run.
            server.Kill();
            server.WaitForExit();
        }
    }

    static async Task<HttpClient> Enter(Uri address)
    {
        var player = new HttpClient { BaseAddress = address };
        await Ask(player, "/api/user/login", Json.Write(new { avatar = 1, device = RandomNumberGenerator.GetHexString(32, true) }));
        // About as much as a game half way through its story has on the server.
        var prefs = Enumerable.Range(0, 100).ToDictionary(i => $"some_mark_{i}", i => $"{i}");
        await Ask(player, "/api/messages", Json.Write(new[] { Record(1, 7, new { prefs }) }));
        return player;
    }

    static async Task<List<double>> Upload(HttpClient player, Stopwatch watch)
    {
        var times = new List<double>();
        var coin = new { items = new Dictionary<int, int> { [1001] = 1 } };
        // The time is checked only before a request, so one under way at five seconds is still
        // finished and counted; the rate is therefore divided by the time really elapsed.
        for (int coins = 0; watch.Elapsed.TotalSeconds < Seconds; coins += RecordsEach)
        {
            long start = Stopwatch.GetTimestamp();
            // Enter has used id 1, so the first round sends ids 2 to 6 and the next, with coins at
            // 5, sends 7 to 11.
            var archive = await Ask(player, "/api/messages", Json.Write(Enumerable.Range(coins + 2, RecordsEach).Select(id => Record(id, 1, coin))));
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            // Each record brings one of item 1001, so the total must be 5 after the first round
            // and 10 after the second.
            if ((int)archive["items"]["1001"] != coins + RecordsEach)
                throw new InvalidDataException("The server has miscounted.");
        }
        player.Dispose();
        return times;
    }

    static object[] Record(int id, int type, object values) => [id, type, 0, values];

    static async Task<JToken> Ask(HttpClient player, string path, string body)
    {
        using var reply = await player.PostAsync(path, new ByteArrayContent(XXTEA.Encrypt(body, XXTEA.KEY)));
        return Json.Parse(XXTEA.DecryptBase64StringToString(await reply.Content.ReadAsStringAsync(), XXTEA.KEY))["data"];
    }
}
