namespace Vantor.Bot;

/// <summary>Notices when something that should shrink, such as a way or the health of enemies, has stopped doing so.</summary>
sealed class Headway(Player player, float patienceSeconds)
{
    float _least = float.MaxValue;
    TimeSpan _since = player.Diary.Played;

    public void Restart() => (_least, _since) = (float.MaxValue, player.Diary.Played);

    public void Expect(float left, Func<string> complaint)
    {
        if (left < _least - 0.1f)
            (_least, _since) = (left, player.Diary.Played);
        else if ((player.Diary.Played - _since).TotalSeconds > patienceSeconds)
            throw player.Stuck(complaint());
    }
}
