/*
 * Checks over real connections which servers a client trusts. Each test has a local game server,
 * and a headless game whose content folder is a temporary one holding the settings and two
 * certificates, of which the server uses only one. Most tests go through the Connect helper, which
 * reports the first change of state as an error or null. Pinned keys are set on a binding but act
 * on clients made elsewhere, so their order within a test matters.
 */
using System.Security.Cryptography.X509Certificates;
using Google.Protobuf.WellKnownTypes;
using Karrow;
using Karrow.Transport;

namespace Tessary.Platform.Tests.Metagame;

public sealed class TlsTests : IDisposable
{
    static readonly X509Certificate2 Ours = TestCertificate.For(GameServer.Host);
    /// <summary>
    /// Made for the same host as the server's own, so a refusal is due to the certificate and not
    /// to the name.
    /// </summary>
    static readonly X509Certificate2 Foreign = TestCertificate.For(GameServer.Host);

    readonly DirectoryInfo _content = Directory.CreateTempSubdirectory();
    readonly GameServer _server = new(Ours);
    readonly HeadlessGame _game;

    public TlsTests()
    {
        File.Copy(Path.Combine(new GameSetup().ContentFolder, PlatformSettings.FileName), InContent(PlatformSettings.FileName));
        File.WriteAllText(InContent("ours.pem"), Ours.ExportCertificatePem());
        File.WriteAllText(InContent("foreign.pem"), Foreign.ExportCertificatePem());
        _game = Game.Headless(new() { ContentFolder = _content.FullName });
    }

    public void Dispose()
    {
        _server.Dispose();
        _content.Delete(recursive: true);
        _game.Dispose();
    }

    [Fact]
    public void The_builders_connection_talks_to_a_server_whose_certificate_it_names()
    {
        using var accounts = new WebServer();
        accounts.Attach();
        accounts.ServeAccounts();
        _server.On<StringValue>("echo", text => text);
        MetagameConnectionOptions options = _server.Options();
        options.CertificateName = "ours.pem";
        using ITessaryPlatform platform = new TessaryPlatformBuilder(new TessaryPlatformOptions("p1", PlatformEnvironment.Production))
            .WithMetagameConnection(GameServer.Host, _server.Port, "devstack", options)
            .Build();
        // About 3 MB each way, far more than the 16 KB that one TLS record can hold, so the
        // message has to be split and joined again.
        var large = new StringValue { Value = new('x', 3_000_000) };

        Assert.Null(_game.Await(platform.MetagameConnection!.Connect()).Exception);
        Assert.Equal(large, _game.Await(platform.MetagameConnection.Request<StringValue>("echo", large)).Value);
    }

    /// <summary>
    /// The cases are a certificate the server does not use, an address that its certificate was not
    /// made for, and a file that does not exist.
    /// </summary>
    [Theory]
    [InlineData("foreign.pem", GameServer.Host, "TransportError")]
    [InlineData("ours.pem", "127.0.0.1", "TransportError")]
    [InlineData("missing.pem", GameServer.Host, "NoSuchFile")]
    public void A_server_that_is_not_vouched_for_gets_no_handshake(string certificate, string host, string error)
    {
        Assert.Equal(error, Connect(certificate, host)?.Error);
        Assert.All(_server.Lines, line => Assert.Null(line.Hello));
    }

    [Fact]
    public void Pinned_keys_narrow_the_trust_until_they_are_skipped_or_cleared()
    {
        var binding = new KarrowBinding();

        // The client still names the server's certificate, so the connection fails because of the
        // pin alone.
        binding.AddPinnedPublicKeyFromCertificateFile("foreign.pem");
        Assert.NotNull(Connect());
        binding.SkipKeyPinCheck(true);
        Assert.Null(Connect());
        binding.SkipKeyPinCheck(false);
        binding.ClearPinnedPublicKeys();
        Assert.Null(Connect());
        binding.AddPinnedPublicKeyFromCertificateString(Ours.ExportCertificatePem());
        Assert.Null(Connect());

        Assert.Equal(
            "AddPineedPublicKeyFromCertificateString: InvalidArgument",
            Assert.ThrowsAny<Exception>(() => binding.AddPinnedPublicKeyFromCertificateString("no certificate")).Message);
    }

    /// <summary>
    /// Other loopback addresses count as this computer too, but a name that merely begins with
    /// "localhost" does not.
    /// </summary>
    [Theory]
    [InlineData("localhost", false)]
    [InlineData("127.0.0.2", false)]
    [InlineData("::1", false)]
    [InlineData("192.0.2.1", true)]
    [InlineData("localhost.example.test", true)]
    public void Only_this_computer_is_called_in_the_clear(string host, bool needsTls) => Assert.Equal(needsTls, Trust.NeedsTls(host));

    string InContent(string name) => Path.Combine(_content.FullName, name);

    /// <summary>
    /// Null means connected. The handler is attached before the connection starts, so the first
    /// change cannot be missed, and reconnecting is off, so a failure is not followed by another
    /// try.
    /// </summary>
    NetworkError? Connect(string certificate = "ours.pem", string host = GameServer.Host)
    {
        using var client = new KarrowClient(enableReconnect: false, certificate, connectionTimeout: 60);
        return _game.Answer<NetworkError?>(heard =>
        {
            client.NetWorkStateChangedEvent += (_, error) => heard(error);
            client.Connect(host, _server.Port);
        });
    }
}
