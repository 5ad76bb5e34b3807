namespace Vantor.Bot;

/// <summary>A fit of senseless input: any key and any control, faster than the screens move. The game must be playable afterwards.</summary>
sealed class Fidget(Player player)
{
    const int MostMoves = 150;

    /// <summary>For each move: the chance that he closes the game in the middle of whatever it does.</summary>
    const double QuitChance = 0.0004;

    static readonly Key[] Keys =
    [
        Key.Escape, Key.Enter, Key.Enter, Key.Space, Key.E, Key.E, Key.Q, Key.R, Key.M, Key.B, Key.G, Key.H, Key.K, Key.J, Key.T,
        Key.Digit1, Key.Digit2, Key.Digit3, Key.Digit4,
    ];

    static readonly Key[] Directions = [Key.W, Key.A, Key.S, Key.D];

    Hands Hands => player.Hands;
    Random Dice => player.Dice;
    Vector2 AnyPixel => player.Game.WindowSize * new Vector2(Dice.NextSingle(), Dice.NextSingle());

    /// <summary>Returns whether he had one. It ends early when a run begins or the town is reached.</summary>
    public bool Perhaps(double chance)
    {
        if (!player.Temper.IsRestless || Dice.NextDouble() >= chance)
            return false;

        player.Tell("He fidgets.");
        bool wasInTown = player.IsInTown;
        for (int moves = Dice.Next(MostMoves); moves > 0 && (wasInTown ? player.Hero.CurrentDungeonQuest is null : !player.IsInTown); moves--)
        {
            Move();
            Hands.Wait(Dice.Next(3) == 0 ? 0.6f * Dice.NextSingle() : 0);
        }

        Hands.Hold();
        Hands.Wait(1.5f);
        return true;
    }

    void Move()
    {
        if (Dice.NextDouble() < QuitChance)
            throw new QuitException();

        Action move = Dice.Next(20) switch
        {
            < 8 => () => Hands.Strike(Any(Keys)),
            < 15 => ClickAnyControl,
            < 17 => () => Hands.ClickAt(AnyPixel),
            17 => () => Hands.Hold(Any(Directions), Any(Directions)),
            18 => () => Hands.Drag(AnyPixel, AnyPixel),
            _ => Hands.LookAway,
        };
        move();
    }

    /// <summary>Seldom the one that throws the run away, or he would hardly finish any.</summary>
    void ClickAnyControl()
    {
        Element[] controls =
        [
            .. player.Game.Canvases.SelectMany(canvas => canvas.Root.FindAll<Element>())
                .Where(element => (element is Button || element.Clicked != null || element.Pressed != null) && player.Game.Pointer.CanReach(element))
                .Where(control => control.Name != "Abandon" || Dice.Next(20) == 0),
        ];
        if (controls.Length > 0)
            Hands.ClickAt(Any(controls).MiddleInWindow);
    }

    T Any<T>(T[] choices) => choices[Dice.Next(choices.Length)];
}
