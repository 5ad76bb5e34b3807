using Vantor.Gameplay.Encounters;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;

namespace Vantor.Bot.Town;

/// <summary>Getting about in the town: to its people and stalls, into the screens of its bar, and back.</summary>
sealed class Square(Player player)
{
    /// <summary>In seconds. A level-up or a quest giver's next page comes within it.</summary>
    const float Calm = 0.6f;

    Hands Hands => player.Hands;
    bool IsCalm => player.IsFree && Hands.CanPress(Key.J) && player.Avatar!.Velocity == Vector3.Zero;
    IEnumerable<EncounterContainer> Places => player.Game.World.FindAll<EncounterContainer>();

    /// <summary>Null while there is none, or it is closed to the hero.</summary>
    public EncounterContainer? Find<T>() where T : IEncounter =>
        Places.FirstOrDefault(place => place.Holds<T>() && place.Encounters.OfType<PassageCheck>().All(check => check.IsPassedBy(player.Hero)));

    public T OpenTab<T>(Key key) where T : Popup
    {
        if (!player.Sees<T>())
            Hands.Press(key);
        return Hands.WaitFor<T>();
    }

    /// <summary>What opens on the way is closed again.</summary>
    public T WalkInto<T>(EncounterContainer goal) where T : Popup
    {
        var headway = new Headway(player, patienceSeconds: 40);
        player.Legs.StartAnew();
        while (!player.Sees<T>())
        {
            float way = float.MaxValue;
            if (!player.IsFree)
                Close();
            else if (player.Legs.IsAt(goal) && Hands.TryPress(Key.E))
                Hands.Wait();
            else
                way = player.Legs.StepTowards(goal, Places.Where(IsInTheWay), byKeys: true) ?? throw player.Stuck($"No way leads to '{goal}'.");
            headway.Expect(way, () => $"He gets no nearer to '{goal}' at {goal.Position:F1}, or it doesn't answer.");
        }

        Hands.Hold();
        return player.Find<T>()!;
    }

    public void TalkTo(EncounterContainer speaker)
    {
        WalkInto<StoryPopup>(speaker);
        Return();
    }

    /// <summary>Closes whatever is open, until the square has been calm for a moment.</summary>
    public void Return()
    {
        var headway = new Headway(player, patienceSeconds: 60);
        for (float calm = 0; calm < Calm; calm = IsCalm ? calm + Hands.Glance : 0)
        {
            headway.Expect(0, () => "He doesn't get back to the square.");
            Close();
        }
    }

    /// <summary>Goes through what comes up by itself: stories, rewards, new levels. Returns whether there was any.</summary>
    public bool TryAnswer()
    {
        // The settings lie over a story that opened in the same moment.
        if (!player.Sees<SettingsPopup>() && player.Find<StoryPopup>() is { } story)
        {
            player.Read(story);
        }
        else if (player.Find<QuestEndWinPopup>() is { } victory)
        {
            Hands.WaitUntil(() => victory.Control("Continue") is { CanInteract: true }, "the end of the level-ups");
            Hands.Click(victory, "Continue");
            Hands.WaitUntilGone(victory);
            player.Tell($"He is paid: level {player.Hero.XpLevel}, {player.Hero.Trophies} trophies, {player.Hero.Coins} coins.");
        }
        else
        {
            return Hands.PressOn();
        }

        return true;
    }

    static bool IsInTheWay(EncounterContainer place) => place.Encounters.Count > 0;

    void Close()
    {
        if (!TryAnswer() && player.Sees<Popup>() && player.Game.Keyboard.ControlOf(Key.Escape) is { Name: not "Settings" })
            Hands.Strike(Key.Escape);
        Hands.Hold();
        Hands.Wait();
    }
}
