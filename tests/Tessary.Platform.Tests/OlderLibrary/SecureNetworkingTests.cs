/*
 * Sends requests through the older networking class and checks what a local web server receives,
 * or what the callback gets back. Game.Answer supplies the callback and returns its result, so the
 * request has been recorded by the time an assertion reads it.
 */
using System.Collections.Specialized;
using static KVR.Modules.SecureNetworking;

namespace Tessary.Platform.Tests.OlderLibrary;

public sealed class SecureNetworkingTests : PlatformTest
{
    const string Url = "https://other.test";

    /// <summary>
    /// Reading Server starts it and writes it into the settings, which has to happen before a test
    /// sends anything: until then the game is offline.
    /// </summary>
    public SecureNetworkingTests() => Server.On("", new WebAnswer(200, "fine"));

    /// <summary>
    /// The latest request; throws if none has arrived.
    /// </summary>
    WebRequest Sent => Server.Requests[^1];

    /// <summary>
    /// Root and path meet in a single slash. An empty value is left out, though its question mark
    /// stays. Names ignore case, so "B" joins the values of "b" at the place where "b" was first
    /// added, and the comma in "2,3" is escaped, not taken for two values.
    /// </summary>
    [Theory]
    [InlineData("/api", "//v1/x/", null, "/api/v1/x")]
    [InlineData("/api/", "v1/x/", null, "/api/v1/x/")]
    [InlineData("", "x", "a=", "/x?")]
    [InlineData("", "x", "b=1;a[]=x y&zé;B=;B=2,3", "/x?b=1&b=2%2C3&a%5B%5D=x%20y%26z%C3%A9")]
    public void The_address_is_joined_and_the_query_escaped_in_its_order(string root, string path, string? pairs, string target)
    {
        NameValueCollection? query = pairs is null ? null : [];
        foreach (string[] pair in pairs?.Split(';').Select(pair => pair.Split('=')) ?? [])
            query!.Add(pair[0], pair[1]);

        Game.Answer<Response?>(done => Get(Url + root, path, callback: done, queryParameters: query));

        Assert.Equal((target, "application/json; charset=UTF-8", ""), (Sent.Target, Sent.Headers["Content-Type"], Sent.Text));
    }

    [Fact]
    public void A_parameter_that_was_set_to_null_is_left_out()
    {
        Game.Answer<Response?>(done => Get(Url, "x", callback: done, queryParameters: new() { ["a"] = null, ["b"] = "1" }));

        Assert.Equal("/x?b=1", Sent.Target);
    }

    /// <summary>
    /// With an empty password no login is sent. A header of the caller replaces the login whatever
    /// the case of its name, and of two with the same name the last counts.
    /// </summary>
    [Theory]
    [InlineData("sesame", null, "Basic YWxpOnNlc2FtZQ==")]
    [InlineData("", null, null)]
    [InlineData("sesame", "Bearer 2", "Bearer 2")]
    public void A_login_needs_both_halves_and_gives_way_to_the_last_header_of_the_caller(string password, string? own, string? sent)
    {
        NameValueCollection? headers = own is null ? null : new() { { "authorization", "Bearer 1" }, { "authorization", own } };

        Game.Answer<Response?>(done => Get(Url, "x", "ali", password, done, headers: headers));

        Assert.Equal(sent, Sent.Headers.GetValueOrDefault("Authorization"));
    }

    [Fact]
    public void Dictionaries_are_sent_as_json_objects()
    {
        Game.Answer<Response?>(done => Put(Url, "x", callback: done));
        Game.Answer<Response?>(done => Patch(Url, "x", parameters: new Dictionary<string, string> { ["z"] = "\"\\", ["a"] = "é" }, callback: done));

        // Without parameters the body is still an empty object. Entries keep the order in which
        // they were added, not that of the alphabet.
        Assert.Equal([("PUT", "{}"), ("PATCH", """{"z":"\"\\","a":"é"}""")], Server.Requests.Select(sent => (sent.Method, sent.Text)));
    }

    [Fact]
    public void An_error_comes_with_its_body_and_a_broken_line_with_nothing()
    {
        // The answers are used up in this order: the first request gets the 404, the second the
        // broken line.
        Server.Script(new(404, "gone"), WebAnswer.CutOff);

        Response error = Game.Answer<Response?>(done => Get(Url, "x", callback: done))!;

        Assert.Equal((false, 404, "gone", 0), (error.IsSuccess, error.StatusCode, error.DataAsText, error.DataAsTexture2D!.Width));
        Assert.Null(Game.Answer<Response?>(done => Get(Url, "x", callback: done)));
    }
}
