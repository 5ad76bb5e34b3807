using System.Collections.Concurrent;
using System.Net;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Tessary.Platform;
using Tessary.Platform.Desktop;

namespace Loopback;

/// <summary>
/// A real web server with TLS on the loopback address that plays all of the studio's hosts, each under a name of its own.
/// A request gets the next answer of the script, else that of its route, else 404.
/// </summary>
public sealed class WebServer : IDisposable
{
    static readonly ServiceHosts Hosts = new(
        "accounts.test", "clans.test", "cloud.test", "configuration.test", "boards.test", "logs.test", "store.test", "metrics.test", "wallet.test");

    readonly ConcurrentQueue<WebRequest> _requests = [];
    readonly ConcurrentQueue<WebAnswer> _script = [];
    readonly ConcurrentStack<(string Start, Func<WebRequest, WebAnswer> Answer)> _routes = [];
    readonly WebApplication _host;

    public WebServer()
    {
        WebApplicationBuilder builder = WebApplication.CreateEmptyBuilder(new());
        builder.Services.AddSingleton<IHostLifetime, Unattended>();
        builder.WebHost.UseKestrelCore().UseKestrelHttpsConfiguration().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0, listener =>
            listener.UseHttps(new Microsoft.AspNetCore.Server.Kestrel.Https.HttpsConnectionAdapterOptions
            {
                ServerCertificate = Certificate,
                HandshakeTimeout = TimeSpan.FromMinutes(1),
            })));
        _host = builder.Build();
        _host.Run(Serve);
        Task.Run(() => _host.StartAsync()).GetAwaiter().GetResult();
        Port = new Uri(_host.Urls.Single()).Port;
    }

    /// <summary>Good for the hosts of the services, and for these others.</summary>
    public static X509Certificate2 Certificate { get; } = TestCertificate.For(
        Hosts.Authentication, Hosts.Clans, Hosts.CloudSave, Hosts.Configuration, Hosts.Leaderboards, Hosts.RemoteLogging, Hosts.Store,
        Hosts.Telemetry, Hosts.Wallet, "time.test", "experiments.test", "remote-config.test", "other.test");

    public int Port { get; }

    /// <summary>All so far, in the order of their arrival.</summary>
    public IReadOnlyList<WebRequest> Requests => [.. _requests];

    /// <summary>Points the running game's settings and transport at this server; its clocks only after <see cref="ServeTime"/>.</summary>
    public void Attach()
    {
        DesktopLayer layer = DesktopLayer.Current;
        layer.Settings = layer.Settings with
        {
            Hosts = Hosts,
            ExperimentsUrl = "https://experiments.test",
            ProductionRemoteConfig = layer.Settings.ProductionRemoteConfig with { Url = "https://remote-config.test", Password = "ProductionSecret" },
            StagingRemoteConfig = layer.Settings.StagingRemoteConfig with { Url = "https://remote-config.test/staging", Password = "stagings" },
        };
        (layer.Http.LoopbackPort, layer.Http.TrustedRoot) = ((_, _) => Port, Certificate);
    }

    /// <summary>Plays the time service too. The clocks ask it unbidden, so their requests would take the answers of other tests' scripts.</summary>
    public void ServeTime(WebAnswer answer)
    {
        DesktopLayer.Current.Settings = DesktopLayer.Current.Settings with { TimeUrl = "https://time.test/" };
        On("GET time.test/", answer);
    }

    /// <summary>The answers to the next requests, whatever these ask.</summary>
    public void Script(params IEnumerable<WebAnswer> answers)
    {
        foreach (WebAnswer answer in answers)
            _script.Enqueue(answer);
    }

    /// <summary>Answers requests whose text begins so, such as "GET store.test/v1/". The latest route that fits wins. It runs on the pool.</summary>
    public void On(string start, Func<WebRequest, WebAnswer> answer) => _routes.Push((start, answer));

    /// <inheritdoc cref="On(string, Func{WebRequest, WebAnswer})"/>
    public void On(string start, WebAnswer answer) => On(start, _ => answer);

    public void Dispose() => Task.Run(async () =>
    {
        await _host.StopAsync(new CancellationToken(canceled: true));
        await _host.DisposeAsync();
    }).GetAwaiter().GetResult();

    static async Task<WebRequest> Read(HttpContext context)
    {
        using var body = new MemoryStream();
        HttpRequest request = context.Request;
        await request.Body.CopyToAsync(body);
        return new(
            request.Method, request.Host.Host, context.Features.GetRequiredFeature<IHttpRequestFeature>().RawTarget,
            request.Headers.ToDictionary(header => header.Key, header => header.Value.ToString(), StringComparer.OrdinalIgnoreCase), body.ToArray());
    }

    WebAnswer Choose(WebRequest request) => _script.TryDequeue(out WebAnswer? scripted)
        ? scripted
        : _routes.FirstOrDefault(route => request.ToString().StartsWith(route.Start, StringComparison.Ordinal)).Answer?.Invoke(request) ?? new(404);

    async Task Serve(HttpContext context)
    {
        WebRequest request = await Read(context);
        WebAnswer answer;
        try
        {
            answer = Choose(request);
        }
        finally
        {
            _requests.Enqueue(request);
        }

        await answer.After.WaitAsync(context.RequestAborted);
        if (answer.Aborts)
        {
            context.Abort();
            return;
        }
        context.Response.StatusCode = answer.Status;
        foreach ((string name, string value) in answer.Headers)
            context.Response.Headers[name] = value;
        if (answer.Bytes is { Length: > 0 } bytes)
            await context.Response.Body.WriteAsync(bytes, context.RequestAborted);
    }

    /// <summary>The usual lifetime would take over Ctrl+C for the whole test run.</summary>
    sealed class Unattended : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
