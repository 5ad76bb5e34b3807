/*
 * Carries out HTTP calls on the thread pool and turns each outcome, failures included, into an
 * HttpAnswer. Send starts Exchange, which builds a request, sends it, lets Follow decide on a
 * redirect and repeats, until Read buffers the last response. Uploads obey the _uploading token
 * and other calls _life, so that Dispose can stop them at different times. The client is created
 * by the first call that gets as far as sending.
 */
using System.Net;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography.X509Certificates;

namespace Tessary.Platform.Networking;

/// <summary>The runtime's HTTP client, on the pool. A class of its own, so that a game that stays offline never loads it.</summary>
sealed class HttpLine(Func<string, int, int>? loopbackPort, X509Certificate2? trustedRoot) : IDisposable
{
    /// <summary>
    /// After 20 followed redirects the next one is read as the final answer, a ProtocolError.
    /// </summary>
    const int MostRedirects = 20;

    static readonly TimeSpan LastWords = TimeSpan.FromSeconds(0.5);

    readonly Lazy<HttpMessageInvoker> _client = new(() => new(CreateHandler(loopbackPort, trustedRoot)));
    readonly CancellationTokenSource _life = new(), _uploading = new();
    Task _uploads = Task.CompletedTask;

    /// <summary>Calls back exactly once, on the pool.</summary>
    public void Send(HttpCall call, Action<HttpAnswer> callback)
    {
        var exchange = Task.Run(async () => callback(await Exchange(call)));
        if (!call.IsUpload)
            return;
        // Reading and replacing _uploads must be one step, or two uploads at once could drop one
        // from what Dispose waits for.
        lock (_uploading)   // the pool sends some of them
            _uploads = Task.WhenAll(_uploads, exchange);
    }

    public void Dispose()
    {
        // The order matters: other calls stop first, uploads get their wait, then the rest are
        // cancelled, and only then is the client they use disposed.
        _life.Cancel();
        _uploads.Wait(LastWords);
        _uploading.Cancel();
        if (_client.IsValueCreated)
            _client.Value.Dispose();
    }

    static SocketsHttpHandler CreateHandler(Func<string, int, int>? loopbackPort, X509Certificate2? trustedRoot)
    {
        // The runtime would repeat all headers to whichever host a redirect names, the player's token included.
        var handler = new SocketsHttpHandler { AllowAutoRedirect = false, UseCookies = false, UseProxy = loopbackPort is null };
        // Only the TCP connection is diverted; TLS and the Host header still use the name in the
        // address. The proxy is off in this case, as the callback would be given its address
        // instead.
        if (loopbackPort != null)
            handler.ConnectCallback = (context, token) => Connect(loopbackPort(context.DnsEndPoint.Host, context.DnsEndPoint.Port), token);
        if (trustedRoot != null)
        {
            // Replaces the system's roots for this client rather than adding to them.
            handler.SslOptions.CertificateChainPolicy = new()
            {
                TrustMode = X509ChainTrustMode.CustomRootTrust,
                CustomTrustStore = { trustedRoot },
                RevocationMode = X509RevocationMode.NoCheck,
            };
        }
        return handler;
    }

    static async ValueTask<Stream> Connect(int port, CancellationToken token)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await socket.ConnectAsync(IPAddress.Loopback, port, token);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch
        {
            // The stream doesn't own the socket yet, so a failed or cancelled connect would leak
            // it.
            socket.Dispose();
            throw;
        }
    }

    /// <summary>What is wrong with a certificate is only said by the inner exception.</summary>
    static string ReasonOf(Exception error) => (error.InnerException as AuthenticationException ?? error).Message;

    static HttpRequestMessage CreateRequest(HttpCall call)
    {
        var request = new HttpRequestMessage(new(call.Method), call.Uri) { Content = call.Body is null ? null : new ByteArrayContent(call.Body) };
        foreach ((string name, string value) in call.Headers)
        {
            // The values are added without validation, so a line break has to be stopped here.
            // Exchange catches the exception and answers with a ConnectionError, this text and
            // status 0.
            if (value.AsSpan().ContainsAny('\r', '\n', '\0'))
                throw new FormatException($"The value of the header {name} has more than one line.");

            // The runtime files "Content-Type" under the body, so a request that has none gets an empty one.
            if (!request.Headers.TryAddWithoutValidation(name, value))
                (request.Content ??= new ByteArrayContent([])).Headers.TryAddWithoutValidation(name, value);
        }
        return request;
    }

    /// <summary>The call that a redirect asks for. It never gives up TLS, and no body or credential follows it to another host.</summary>
    static HttpCall? Follow(HttpCall call, HttpResponseMessage response)
    {
        int status = (int)response.StatusCode;
        // Null makes the response final, so a 302 that isn't followed is reported as a
        // ProtocolError. A relative Location is resolved against the current address.
        if (status is not (301 or 302 or 303 or 307 or 308) || !Uri.TryCreate(call.Uri, response.Headers.Location, out Uri? target))
            return null;
        if (target.Scheme != Uri.UriSchemeHttps && target.Scheme != call.Uri.Scheme || PlatformSettings.IsNowhere(target.Host))
            return null;

        // The authority includes a port that isn't the default, so host and host:8443 count as two
        // hosts.
        bool isSameHost = target.Authority == call.Uri.Authority;
        if (status == 303 || status < 303 && call.Method == "POST")
            call = call with { Method = "GET", Body = null };
        // Checked after the switch to GET: a POST answered with 302 may go to another host without
        // its body, one answered with 307 may not.
        if (call.Body != null && !isSameHost)
            return null;

        IEnumerable<KeyValuePair<string, string>> headers = call.RedirectHeaders?.Invoke(target) ?? call.Headers;
        return call with
        {
            Uri = target,
            Headers = [.. headers.Where(header => isSameHost || !header.Key.Equals("Authorization", StringComparison.OrdinalIgnoreCase))],
        };
    }

    static async Task<HttpAnswer> Read(HttpResponseMessage response, CancellationToken token)
    {
        await response.Content.LoadIntoBufferAsync(HttpTransport.LargestAnswer, token);
        int status = (int)response.StatusCode;
        bool isSuccess = status is < 300 or 304;
        string? error = isSuccess ? null : $"HTTP/1.1 {status} {response.ReasonPhrase}";
        return new(isSuccess ? HttpOutcome.Success : HttpOutcome.ProtocolError, status, error)
        {
            Body = await response.Content.ReadAsByteArrayAsync(token),
            Headers = response.Headers.NonValidated.Concat(response.Content.Headers.NonValidated)
                .ToDictionary(header => header.Key, header => header.Value.ToString(), StringComparer.OrdinalIgnoreCase),
        };
    }

    async Task<HttpAnswer> Exchange(HttpCall call)
    {
        int status = 0;
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(call.IsUpload ? _uploading.Token : _life.Token);
        try
        {
            // Multiplied as a long and capped: 3,000,000 seconds would be 3,000,000,000 ms, more
            // than an int holds.
            if (call.TimeoutInSeconds > 0)
                limit.CancelAfter((int)Math.Min(call.TimeoutInSeconds * 1000L, int.MaxValue));
            for (int redirects = 0; ; redirects++)
            {
                using HttpRequestMessage request = CreateRequest(call);
                using HttpResponseMessage response = await _client.Value.SendAsync(request, limit.Token);
                if (redirects < MostRedirects && Follow(call, response) is { } next)
                {
                    call = next;
                    continue;
                }
                // Set before the body is read, so that an answer that breaks off or exceeds
                // LargestAnswer still reports its status.
                status = (int)response.StatusCode;
                return await Read(response, limit.Token);
            }
        }
        catch (Exception error)
        {
            HttpRequestError? kind = (error as HttpRequestException)?.HttpRequestError;
            if (kind == HttpRequestError.ConfigurationLimitExceeded)
                return new(HttpOutcome.DataProcessingError, status, error.Message);
            // A cancelled limit reads as a timeout, whether its time ran out or Dispose cancelled
            // it.
            return new(HttpOutcome.ConnectionError, status, limit.IsCancellationRequested ? HttpAnswer.TimeoutText : ReasonOf(error))
            {
                IsOffline = kind is HttpRequestError.NameResolutionError or HttpRequestError.ConnectionError,
            };
        }
    }
}
