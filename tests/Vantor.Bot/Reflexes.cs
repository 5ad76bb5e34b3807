using Vantor.Gameplay.Encounters;
using Vantor.Interface.Kit;

namespace Vantor.Bot;

/// <summary>The restless player's: he strikes keys in the very frame in which something begins or ends.</summary>
sealed class Reflexes(Player player)
{
    static readonly Key[] Keys =
    [
        Key.Escape, Key.Escape, Key.Escape, Key.Enter, Key.Space, Key.E, Key.M, Key.B, Key.Q, Key.R,
        Key.Digit1, Key.Digit1, Key.Digit2, Key.Digit2, Key.Digit2, Key.Digit2, Key.Digit3, Key.Digit4,
    ];

    const int MostKeys = 3;

    readonly List<Key> _held = [];
    int _moment;
    bool _areAwake;

    /// <summary>Only when nothing is open yet that he must answer, and no hint waits for a click. Afterwards he sees what has come of it.</summary>
    public void WakeDuring(Action act)
    {
        _areAwake = player.IsFree && player.Hint() is null;
        act();
        _areAwake = false;
        if (_held.Count > 0)
            player.Hands.Wait();
    }

    public void Act()
    {
        _held.ForEach(player.Game.Keyboard.Release);
        _held.Clear();
        if (!player.Temper.IsRestless)
            return;

        int moment = Moment();
        if (_areAwake && moment != _moment)
        {
            _held.AddRange(player.Dice.GetItems(Keys, player.Dice.Next(MostKeys + 1)));
            _held.ForEach(key => player.Game.Keyboard.Press(key));
        }
        _moment = moment;
    }

    /// <summary>Changes with whatever he could take for a beginning or an end.</summary>
    int Moment()
    {
        if (player is not { Avatar: { } hero, Hud: { } hud })
            return 0;
        var moment = new HashCode();
        moment.Add((hud.IsDungeonEscapeAllowed, hud.EscapeButton.IsActive, hud.ActionButton.IsActive, hud.SpellBook?.EnemyEncounterInRange));
        moment.Add((hero.IsKinematic, hero.IsInvisible, player.Game.Time.IsPaused, player.Game.World.FindAll<Popup>().Count()));
        foreach (EncounterContainer place in player.Game.World.FindAll<EncounterContainer>())
            moment.Add(place.IsInAggroRange(hero.Position));
        return moment.ToHashCode();
    }
}
