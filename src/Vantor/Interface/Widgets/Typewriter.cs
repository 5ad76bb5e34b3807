using Vantor.GameData.Tuning;

namespace Vantor.Interface.Widgets;

/// <summary>Reveals the text of its label letter by letter, in game time. A press, Space, Enter or Escape shows the rest at once.</summary>
public sealed class Typewriter : Component
{
    /// <summary>Returns whether the player cut it short. Meanwhile no control can be used.</summary>
    public async Task<bool> WriteAsync(CancellationToken token)
    {
        var label = (Label)Object;
        int letters = RichText.CountLetters(label.Text);
        double start = Time.Elapsed, secondsPerLetter = Tweakable.Instance.TypewriterDelayMs / 1000.0;
        if (letters <= 1 || secondsPerLetter <= 0)
            return false;

        try
        {
            return await Frame.WhenAny(token, Game.Pointer.NextPress, Reveal) == 0;
        }
        finally
        {
            label.ShownLetters = null;
        }

        async Task Reveal(CancellationToken writing)
        {
            while ((label.ShownLetters = 1 + (int)((Time.Elapsed - start) / secondsPerLetter)) < letters)
                await Frame.Next(writing);
        }
    }
}
