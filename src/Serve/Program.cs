using System.Net.Sockets;
using System.Security.Cryptography;
using Backend;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.FileProviders;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

const string Loopback = "http://127.0.0.1:7420";

bool isHelp = args.Any(static word => word is "--help" or "-h");
if (isHelp || !AreOptions(args))
{
    Console.WriteLine($"./serve [--urls {Loopback}] [--data FOLDER] [--updates FOLDER] [--developer true]\nMore in src/Server/README.md.");
    return isHelp ? 0 : 2;
}

var builder = WebApplication.CreateSlimBuilder(new WebApplicationOptions { Args = args, ContentRootPath = AppContext.BaseDirectory });
var settings = builder.Configuration;
// As the caller sees them, not beside the program.
foreach (string file in (string[])["Kestrel:Certificates:Default:Path", "Kestrel:Certificates:Default:KeyPath"])
    if (settings[file] is { Length: > 0 } path)
        settings[file] = Path.GetFullPath(path);
builder.Logging.SetMinimumLevel(LogLevel.Warning).AddFilter("Microsoft.Extensions.Hosting", LogLevel.None);
builder.WebHost.UseKestrelHttpsConfiguration().UseUrls(settings["urls"] ?? Loopback).ConfigureKestrel(static kestrel =>
{
    kestrel.AddServerHeader = false;
    kestrel.Limits.MaxRequestBodySize = GameServer.MostBodyBytes;
});

try
{
    DataFolder.Path = settings["data"];
    var options = new ServerOptions { File = DataFolder.File("server.db"), IsOnlyCopy = true, TrustsPlayers = settings["developer"] == "true" };
    using var server = GameServer.OpenChecked(options, out string aside);
    if (aside is not null)
        Console.Error.WriteLine($"{options.File} was damaged and is now {aside}. A new one has begun: games upload themselves again, accounts have to be made "
            + "again. More under \"A damaged file\" in src/Server/README.md.");
    await using var app = builder.Build();
    // What ./pack has published. Newer files are served as soon as they lie there.
    if (settings["updates"] is { Length: > 0 } updates)
        app.UseStaticFiles(new StaticFileOptions
        {
            RequestPath = "/updates",
            FileProvider = new PhysicalFileProvider(Directory.CreateDirectory(updates).FullName),
            ServeUnknownFileTypes = true,
        });
    app.Run(context => Answer(server, context));
    await app.StartAsync();
    Console.WriteLine($"Serving {options.File} at {string.Join(' ', app.Urls)}");
    // With every change it would take a quarter longer to store one.
    await using var eachMinute = new Timer(_ => WriteThrough(server), null, TimeSpan.FromMinutes(1), TimeSpan.FromMinutes(1));
    await app.WaitForShutdownAsync();
    return 0;
}
catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or SqliteException or InvalidDataException or InvalidOperationException
    or CryptographicException or FormatException or ArgumentException or SocketException or NotSupportedException)
{
    Console.Error.WriteLine($"The server can't start: {fault.Message}");
    return 1;
}

static void WriteThrough(GameServer server)
{
    try
    {
        server.WriteThrough();
    }
    catch (SqliteException fault)
    {
        // Nothing is lost: it stays in the journal until the next minute.
        Console.Error.WriteLine($"server.db lags behind its journal: {fault.Message}");
    }
}

static async Task Answer(GameServer server, HttpContext context)
{
    var (asked, answer) = (context.Request, context.Response);
    using var body = new MemoryStream();
    try
    {
        await asked.Body.CopyToAsync(body, context.RequestAborted);
    }
    catch (BadHttpRequestException refused)
    {
        answer.StatusCode = refused.StatusCode;
        return;
    }
    catch (Exception fault) when (fault is IOException or OperationCanceledException)
    {
        // Whoever has hung up needs no answer.
        return;
    }
    string caller = context.Connection.RemoteIpAddress?.ToString() ?? "";
    var reply = server.Answer(new(asked.Method, asked.Path.Value ?? "", asked.QueryString.Value ?? "", asked.Headers.Cookie, body.ToArray(), caller));
    answer.StatusCode = reply.Status;
    foreach (var (name, value) in reply.Headers)
        answer.Headers[name] = value;
    answer.ContentLength = reply.Body.Length;
    await answer.Body.WriteAsync(reply.Body, context.RequestAborted);
}

// A word too many, or a value that is missing, would pass for something else.
static bool AreOptions(string[] words)
{
    for (int i = 0; i < words.Length; i++)
        if (!IsKnown(words[i]) || !words[i].Contains('=') && (++i == words.Length || words[i].StartsWith("--", StringComparison.Ordinal)))
            return false;
    return true;
}

static bool IsKnown(string word) => word.Split('=')[0].ToLowerInvariant() is "--urls" or "--data" or "--updates" or "--developer"
    || word.StartsWith("--Kestrel:", StringComparison.OrdinalIgnoreCase) || word.StartsWith("--Logging:", StringComparison.OrdinalIgnoreCase);
