using System.Text;
using System.Text.Json;

namespace Loopback;

/// <summary>What the <see cref="WebServer"/> is to do with a request.</summary>
public sealed record WebAnswer(int Status = 200, string Body = "")
{
    /// <summary>Keeps the line open and says nothing.</summary>
    public static WebAnswer Never { get; } = new() { After = new TaskCompletionSource().Task };

    /// <summary>Cuts the line in place of an answer.</summary>
    public static WebAnswer Abort { get; } = new() { Aborts = true };

    /// <summary>Promises more than it sends, and hangs up.</summary>
    public static WebAnswer CutOff { get; } = new(200, """{"id":"1""") { Headers = { ["Content-Length"] = "1000" } };

    /// <summary>More than any client should hold.</summary>
    public static WebAnswer Huge => new() { Bytes = new byte[Tessary.Platform.Networking.HttpTransport.LargestAnswer + 1] };

    public Dictionary<string, string> Headers { get; init; } = [];

    public byte[] Bytes { get => field ?? Encoding.UTF8.GetBytes(Body); init; }

    /// <summary>The answer is held back until this has ended.</summary>
    public Task After { get; init; } = Task.CompletedTask;

    public bool Aborts { get; init; }

    /// <summary>An object as JSON, with its names as they are declared.</summary>
    public static WebAnswer Json(object? value, int status = 200) => new(status, JsonSerializer.Serialize(value));

    public static WebAnswer Redirect(string location, int status = 302) => new(status) { Headers = { ["Location"] = location } };
}
