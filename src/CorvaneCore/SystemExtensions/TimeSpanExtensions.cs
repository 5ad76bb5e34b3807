namespace CorvaneCore.SystemExtensions;

/// <summary>
/// Spreads a change over a span of the world's time. The callback hears the progress in every frame, first inside the call,
/// and exactly 1 at the end, unless the operation is cancelled.
/// </summary>
public static class TimeSpanExtensions
{
    extension(TimeSpan timeSpan)
    {
        public Task OnUpdateAsync(Action<float> onUpdate, CancellationToken ct) =>
            timeSpan.OnUpdateSpeedUpAsync(onUpdate, speedUp: 1, CancellationToken.None, ct);

        /// <summary>Jumps to the end once <paramref name="snapCt"/> is cancelled.</summary>
        public Task OnUpdateSnapAsync(Action<float> onUpdate, CancellationToken snapCt, CancellationToken ct) =>
            timeSpan.OnUpdateSpeedUpAsync(onUpdate, float.PositiveInfinity, snapCt, ct);

        /// <summary>Goes <paramref name="speedUp"/> times as fast once <paramref name="speedUpCt"/> is cancelled.</summary>
        public async Task OnUpdateSpeedUpAsync(Action<float> onUpdate, float speedUp, CancellationToken speedUpCt, CancellationToken ct)
        {
            float duration = (float)timeSpan.TotalSeconds;
            try
            {
                for (float alpha = 0; duration > 0; await Frame.Next(ct))
                {
                    alpha += (speedUpCt.IsCancellationRequested ? speedUp : 1) * Time.Delta / duration;

                    // A snap while the world stands still is infinity × 0, which is no number. It ends the operation like any other snap.
                    if (alpha is >= 1 or float.NaN)
                        break;
                    onUpdate(alpha);
                }
            }
            finally
            {
                if (!ct.IsCancellationRequested)
                    onUpdate(1);
            }
        }
    }
}
