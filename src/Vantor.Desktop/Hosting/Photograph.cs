using Raylib_cs;

namespace Vantor.Desktop.Hosting;

/// <summary>Plays in fixed steps, as fast as it can, and draws only the last frame: the same picture every time.</summary>
static class Photograph
{
    public const float Step = 1f / 60;

    public static void Take(Game game, GameView view, float seconds, string file)
    {
        Advance(game, view, seconds);
        game.Frame(Step);
        view.Draw();
        Rlgl.DrawRenderBatchActive();
        Image picture = Raylib.LoadImageFromScreen();
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        bool isSaved = Raylib.ExportImage(picture, file);
        Raylib.UnloadImage(picture);
        if (!isSaved)
            throw new CannotPlayException($"The picture '{file}' can't be written.");
    }

    public static void Advance(Game game, GameView view, float seconds)
    {
        for (int frame = 0; frame < MathF.Round(seconds / Step); frame++)
        {
            game.Frame(Step);
            view.Skip();
        }
    }
}
