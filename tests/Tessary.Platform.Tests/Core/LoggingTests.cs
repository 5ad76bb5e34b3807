/*
 * Checks where a log line goes and in what form: to the engine's log, as readable text with JSON
 * below it or as one JSON record, and to the server in batches. Logged holds what reached the
 * engine's log, and Server.Requests holds the uploads. Uploads depend on focus, so those tests
 * take the focus away and give it back, waiting for the request count before they go on. Levels
 * are written as numbers, lower for graver lines.
 */
using System.Text.Json.Nodes;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Tests.Core;

public sealed class LoggingTests : PlatformTest
{
    /// <summary>
    /// Fatal shares the engine's Error kind and Debug its Info kind. Trace lies below the level the
    /// default builder lets through, and Suppress is no level to write at; both leave no line, so
    /// the lookup gives null.
    /// </summary>
    [Theory]
    [InlineData(PlatformLogLevel.Fatal, LogLevel.Error)]
    [InlineData(PlatformLogLevel.Warn, LogLevel.Warning)]
    [InlineData(PlatformLogLevel.Debug, LogLevel.Info)]
    [InlineData(PlatformLogLevel.Trace, null)]
    [InlineData(PlatformLogLevel.Suppress, null)]
    public void A_line_that_passes_the_level_goes_to_the_engines_log_of_its_kind(PlatformLogLevel level, LogLevel? written)
    {
        Game.Tolerated = ["Hark"];

        ((PlatformLogger)Platform.Logger).Log(level, "Hark");

        // The message comes first and the JSON record starts on the next line; other tests split
        // there to get at the record.
        Assert.Equal(written, Logged.SingleOrDefault(line => line.Text.StartsWith("Hark\n{"))?.Level);
    }

    /// <summary>
    /// A text without arguments is not formatted, so its braces stay. With one argument {1} points
    /// past the end, and the raw text is logged instead of an exception being thrown.
    /// </summary>
    [Theory]
    [InlineData("Loaded {0} items", 3, "Loaded 3 items")]
    [InlineData("Loaded {0} items", null, "Loaded {0} items")]
    [InlineData("Loaded {1} items", 3, "Loaded {1} items")]
    public void For_a_program_each_line_is_one_record_that_says_where_it_came_from(string message, object? argument, string expected)
    {
        ITessaryPlatform platform = Builder(logsIn: false).WithLoggerOptions(new() { EnableHumanReadableOutput = false }).Build();

        platform.Logger.WithField("b", 2).WithField("a", "x").LogInfo(message, arguments: argument is null ? [] : [argument]);

        JsonNode line = JsonNode.Parse(Logged[^1].Text)!;
        Assert.Equal(
            [expected, "3", "p1", platform.Identification.Player.AccountId, "com.example.test", "1.2.3", "2030-01-01T12:00:00Z", null],
            new[] { "Message", "Level", "ID", "PlayerID", "ProjectName", "ProjectVersion", "ClientTimestamp", "StackTrace" }
                .Select(name => line[name]?.ToString()));
        // The fields were added as b, then a, and come out sorted by name.
        Assert.Equal("""{"a":"x","b":2}""", line["Metadata"]!.ToJsonString());
        Assert.StartsWith("For_a_program", (string?)line["FunctionName"]);
    }

    [Fact]
    public void A_field_that_has_no_form_in_json_is_written_as_its_text()
    {
        // System.Text.Json refuses to serialize a Type, so its text is used. The anonymous object
        // has a JSON form and keeps its structure.
        Platform.Logger.WithField("kind", typeof(int)).WithField("place", new { Depth = 3 }).LogInfo("Hark");

        JsonNode record = JsonNode.Parse(Logged[^1].Text.Split('\n', 2)[1])!;
        Assert.Equal("""{"kind":"System.Int32","place":{"Depth":3}}""", record["Metadata"]!.ToJsonString());
    }

    [Fact]
    public void The_last_words_of_a_crash_need_no_next_frame_and_reach_no_other_game()
    {
        Game.Tolerated = ["Unhandled exception logged"];
        var logger = (PlatformLogger)Platform.Logger;
        int before = Logged.Count;
        var crashing = new Thread(() => logger.UnhandledExceptionLogger(null, new(new FormatException("Boom"), isTerminating: true)));

        crashing.UnsafeStart();   // as in a real crash, the thread no longer knows its game
        crashing.Join();
        // Another game is the current one here, while the logger belongs to the first.
        using (Engine.Game.Headless())
            logger.UnhandledExceptionLogger(null, new(new FormatException("Elsewhere"), isTerminating: false));

        // One terminating exception gives two records, at level 0 and then 1, and they are there
        // although no frame has run. "Elsewhere" must add nothing.
        Assert.Equal(
            [("Boom", 0), ("Boom", 1)],
            Logged.Skip(before).Select(line => JsonNode.Parse(line.Text.Split('\n', 2)[1])!)
                .Select(record => ((string?)record["ErrorMessage"], (int)record["Level"]!)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_last_lines_still_go_out_when_the_game_ends(bool hasFocus)
    {
        // Reading the property is what starts the test server.
        _ = Server;
        var uploading = new RemoteLoggerOptions(IsEnabled: true);
        IPlatformLogger logger = Builder(logsIn: false).WithLoggerOptions(new(PlatformLogLevel.Warn, uploading)).Build().Logger;
        logger.LogWarning("Hello");
        // Leaving sends the first line without waiting for the upload interval. The focus is then
        // set as the case wants it, since the game may end in front or in the background.
        Game.HasFocus = false;
        Game.Await(() => Server.Requests.Count == 1);   // so the line is open, and the last half second is enough on any machine
        Game.HasFocus = hasFocus;

        logger.LogWarning("Farewell");
        Game.Dispose();

        Assert.Equal("Farewell", (string?)Server.Requests[^1].Json["messages"]![0]!["message"]);
    }

    [Fact]
    public void Lines_are_uploaded_once_in_snake_case_when_the_application_is_left_and_again_when_it_is_back()
    {
        // The first upload is answered with a failure, yet its line must not be sent again.
        Server.Script(new WebAnswer(500));
        var uploading = new RemoteLoggerOptions(IsEnabled: true, LogUploadIntervalInSeconds: 1);
        IPlatformLogger logger = Builder(logsIn: false).WithLoggerOptions(new(PlatformLogLevel.Warn, uploading)).Build().Logger;

        logger.WithField("HeroName", "Zoë").LogWarning("Größe");
        Game.HasFocus = false;
        Game.Await(() => Server.Requests.Count == 1);
        // Logged while the application is away; this line goes out with the second upload, after
        // the return.
        logger.LogWarning("Later");
        Game.HasFocus = true;
        Game.Await(() => Server.Requests.Count == 2);

        WebRequest upload = Server.Requests[0];
        JsonNode line = Assert.Single(upload.Json["messages"]!.AsArray())!;
        Assert.Equal("POST logs.test/v1/flush", upload.ToString());
        // Letters outside ASCII have to travel as JSON escapes; "Größe" is whole again once the
        // body is parsed.
        Assert.All(upload.Body, letter => Assert.True(letter < 128));
        // Snake case applies to the record's own members only: HeroName, a caller's key, keeps its
        // spelling.
        Assert.Equal(("Größe", 2, "Zoë"), ((string?)line["message"], (int?)line["level"], (string?)line["metadata"]!["HeroName"]));
        Assert.Equal(
            "client_timestamp error_message stack_trace level message function_name filename line_number metadata",
            string.Join(' ', line.AsObject().Select(member => member.Key)));
        Assert.Equal(
            "device_id device_model os_version locale timezone is_smart sdk_version project_id project_name project_version session_id messages",
            string.Join(' ', upload.Json.AsObject().Select(member => member.Key)));
        // A single message shows that "Größe" was not repeated after the 500.
        Assert.Equal("Later", (string?)Assert.Single(Server.Requests[1].Json["messages"]!.AsArray())!["message"]);
    }
}
