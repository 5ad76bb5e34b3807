using System.Collections;
using System.Globalization;
using System.Text;
using Tessary.Platform.Desktop;
using Tessary.Platform.Networking;

namespace KVR.Clocks;

/// <summary>Asks the studio's time service, which answers with the seconds since 1970.</summary>
static class HttpTimeQuery
{
    static readonly long Earliest = DateTimeOffset.MinValue.ToUnixTimeSeconds(), Latest = DateTimeOffset.MaxValue.ToUnixTimeSeconds();

    /// <summary>The steps of a <see cref="Routine"/>. What <paramref name="failed"/> logs about being offline is expected.</summary>
    public static IEnumerator Ask(Action<DateTime> answered, Action<string?> failed)
    {
        HttpAnswer? answer = null;
        DesktopLayer layer = DesktopLayer.Current;
        layer.Http.Send(new(new(layer.Settings.TimeUrl), "GET", []), arrived => answer = arrived);
        while (answer is null)
            yield return null;

        string body = Encoding.UTF8.GetString(answer.Body);
        if (answer.IsOffline)
        {
            using (Log.Expected())
                failed(answer.ErrorText);
        }
        else if (answer.IsError)
        {
            failed(answer.ErrorText);
        }
        else if (long.TryParse(body, CultureInfo.InvariantCulture, out long seconds) && seconds >= Earliest && seconds <= Latest)
        {
            answered(DateTimeExtensions.FromEpoch(seconds));
        }
        else
        {
            failed($"failed to parse text to date {body}");
        }
    }
}
