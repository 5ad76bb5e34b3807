/*
 * Pins how results and errors behave at their edges: a blank result is a success, an error may
 * lack its exception, and two errors are equal by type, code and message, whatever their metadata.
 */
namespace Tessary.Platform.Tests;

public sealed class ResultTests
{
    [Fact]
    public void The_default_is_a_success_and_an_error_needs_no_exception()
    {
        List<string> heard = [];

        foreach (Result result in new[] { default, Result.Error(null), Result.Error(new IOException("full")) })
            result.Match(() => heard.Add("success"), error => heard.Add($"error {error?.Message}"));

        Assert.Equal(["success", "error ", "error full"], heard);
    }

    [Fact]
    public void A_value_reaches_only_the_callback_for_success()
    {
        List<string> heard = [];

        // The default is a success here too, and its value is that of the type, 0.
        foreach (Result<int> result in new[] { Result<int>.Success(7), default, Result<int>.Error(null) })
            result.Match(value => heard.Add($"{value}"), _ => heard.Add("error"));

        Assert.Equal(["7", "0", "error"], heard);
    }

    [Fact]
    public void The_log_can_tell_what_is_missing()
    {
        // The plain and the generic result differ in commas and braces, so each text is compared
        // in full.
        Assert.Equal("Result: IsSuccessful=False Exception=null", Result.Error(null).ToString());
        Assert.Equal("Result: IsSuccessful=True, Exception={ null }, Value={ null }", Result<string?>.Success(null).ToString());
        Assert.Equal("Error: [] ", new Error().ToString());
    }

    [Fact]
    public void Metadata_is_printed_but_makes_no_other_error()
    {
        var plain = new Error("E1", "failed");

        Error detailed = plain.WithMetadata(new Dictionary<string, object?> { ["a"] = 1 });

        Assert.Equal(("Error: [E1] failed", "Error: [E1] failed\n- a: 1"), (plain.ToString(), detailed.ToString()));
        // A set keeps one of them only if both the hash and the equality ignore metadata.
        Assert.Single(new HashSet<Error> { plain, detailed });
        Assert.All([new Error("E2", "failed"), new Error("E1", "Failed"), new WalletError()], other => Assert.False(plain.Equals(other)));
    }

    /// <summary>
    /// Shares code and message with the plain error, so only its type can make it unequal.
    /// </summary>
    sealed class WalletError() : Error("E1", "failed");
}
