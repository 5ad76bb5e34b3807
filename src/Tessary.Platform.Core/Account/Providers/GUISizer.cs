namespace Tessary.Platform.Account.Providers;

/// <summary>Fits a sheet of a fixed size into the middle of the window, for tools that are laid out by numbers.</summary>
sealed class GUISizer
{
    public const float WIDTH = 1024, HEIGHT = 768;

    readonly Stack<Matrix3x2> _saved = [];

    /// <summary>Leads from the sheet to pixels.</summary>
    public Matrix3x2 Transform { get; private set; } = Matrix3x2.Identity;

    public void BeginGUI(Vector2 screen)
    {
        _saved.Push(Transform);
        float scale = MathF.Min(screen.X / WIDTH, screen.Y / HEIGHT);
        Vector2 offset = (screen - (scale * new Vector2(WIDTH, HEIGHT))) / 2;
        Transform = Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(offset) * Transform;
    }

    public void EndGUI() => Transform = _saved.Pop();
}
