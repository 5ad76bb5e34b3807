namespace Vantor.Prototypes;

/// <summary>Keys and clicks with which a scene plays its moment by itself.</summary>
static class Hands
{
    extension(Game game)
    {
        public void Tap(Key key)
        {
            game.Keyboard.Press(key, isSure: true);
            game.Keyboard.Release(key);
        }

        public void Tap(Element control)
        {
            game.Pointer.MoveTo(control.MiddleInWindow);
            game.Pointer.Press(isSure: true);
            game.Pointer.Release();
        }
    }

    /// <summary>Taps one key after the other, each a second after the last, also while a dialog holds the world still.</summary>
    public static void TapInTurn(this Scene scene, params Key[] keys)
    {
        TapAll().Drop(scene);

        async Task TapAll()
        {
            foreach (Key key in keys)
            {
                await Frame.Delay(1, scene.Token, unscaled: true);
                scene.Game.Tap(key);
            }
        }
    }
}
