/*
 * Carries an accepted request from its JSON body to the callback. PerformRequest queues the first
 * Attempt on the threading layer; each Attempt sets up a request from the same RequestInfo, sends
 * it, and lets IsFinal choose between a delayed Retry and the end. At the end Read makes the
 * response, Measure records it and the callback receives it, in that order. An answer that arrives
 * after the client is disposed stops there: no retry, no measurement, no callback.
 */
using System.Collections.Specialized;
using System.Diagnostics;
using System.Globalization;

namespace Tessary.Platform.Networking;

partial class PlatformNetworking
{
    /// <summary>
    /// Timeouts and 4xx answers aren't repeated, other errors are. With a maximum of 5, attempt 4
    /// is repeated (5 &gt; 5 is false) and attempt 5 is final; a maximum of 0 or 1 ends with the
    /// first attempt.
    /// </summary>
    static bool IsFinal(IPlatformWebRequestResponse response, int attempt, PlatformNetworkingOptions options) =>
        !response.IsError || response.IsTimeout || response.StatusCode is >= 400 and <= 499 || attempt + 1 > options.ExponentialBackoffMaxAttempts;

    /// <summary>
    /// The wait doubles: with an interval of 1, attempts 1 to 4 are followed by 2000, 4000, 8000
    /// and 16000 ms.
    /// </summary>
    static int MillisecondsAfter(int attempt, PlatformNetworkingOptions options) =>
        (int)(options.ExponentialBackoffRetryIntervalInSeconds * (int)MathF.Pow(2, attempt) * 1000f);

    static PlatformNetworkResponse<T> Read<T>(IPlatformWebRequestResponse response)
    {
        bool hasFailed = response.IsError || response.IsTimeout || !string.IsNullOrEmpty(response.ErrorMessage);
        var read = new PlatformNetworkResponse<T>(
            default, response.Data, response.IsTimeout ? (int)NetworkError.Timeout : response.StatusCode,
            hasFailed ? new(response.ErrorMessage ?? "", response.Reason) : null);
        // The body of a failed request is parsed too, so a response may hold an error together
        // with data or with an exception.
        try
        {
            return read with { Data = PlatformJson.Read<T>(response.Data) };
        }
        catch (Exception error)
        {
            return read with { DeserializationException = error };
        }
    }

    void PerformRequest<T>(
        PlatformNetworkingOptions options, string url, string method, NameValueCollection? queryParams, NameValueCollection? headers,
        object? body, Action<IPlatformNetworkResponse<T>>? callback)
    {
        // The body becomes bytes before the dispatch, so later changes to the object aren't sent.
        // The two collections are kept by reference and read again at each attempt.
        var info = new RequestInfo(url, method, queryParams, headers, body is null ? null : PlatformJson.Write(body));
        _threading.Dispatch(() => Attempt(1, options, info, callback)).Drop();
    }

    void Attempt<T>(int attempt, PlatformNetworkingOptions options, RequestInfo info, Action<IPlatformNetworkResponse<T>>? callback)
    {
        IPlatformWebRequest request = BuildRequest(info);
        // Taken anew for each attempt, so the recorded duration leaves out earlier attempts and
        // the waits between them.
        long start = Stopwatch.GetTimestamp();
        request.Timeout = options.RequestTimeoutInSeconds;
        request.SendWebRequest(response =>
        {
            if (_isDisposed)
                return;
            if (!IsFinal(response, attempt, options))
            {
                _threading.DispatchAfter(MillisecondsAfter(attempt, options), Retry).Drop();
                return;
            }
            using (request)
            {
                PlatformNetworkResponse<T> read = Read<T>(response);
                Measure(info, response.StatusCode, isSuccess: read.Error is null, Stopwatch.GetElapsedTime(start));
                callback?.Invoke(read);
            }
        });

        void Retry()
        {
            // Must come before the next Attempt: a shared request is the same object, and would
            // otherwise lose its new streams.
            request.Dispose();
            Attempt(attempt + 1, options, info, callback);
        }
    }

    /// <summary>The uploads of metrics aren't measured, or there would always be something to upload.</summary>
    void Measure(RequestInfo info, int status, bool isSuccess, TimeSpan duration)
    {
        string host = new Uri(info.Url).Host;
        if (RequestDurationHistogram is null || PlatformServices.TelemetryHost.Contains(host, StringComparison.OrdinalIgnoreCase))
            return;
        // The callback runs after this, so a failing histogram must not throw past here.
        try
        {
            RequestDurationHistogram.Observe(duration.TotalMilliseconds, new Dictionary<string, string>
            {
                ["method"] = info.Method,
                ["service_host"] = host,
                ["status_code"] = status.ToString(CultureInfo.InvariantCulture),
                ["success"] = isSuccess.ToString(),
            });
        }
        catch (Exception error)
        {
            Logger?.LogWarning(error, "The duration of a request could not be recorded.");
        }
    }
}
