using System.Text.RegularExpressions;
using Raylib_cs;
using Vantor.Desktop.Graphics;

namespace Vantor.Desktop.Hosting;

/// <summary>The window on the desktop. Sizes are real pixels, also on high-density displays.</summary>
sealed class Window : IDisposable
{
    public const string Title = "Vantor";

    const float ShareOfMonitor = 0.75f;

    /// <summary>Leaves room for the title bar and the desktop's task bar.</summary>
    const float ShareOfSmallMonitor = 0.9f;

    /// <summary>In pixels.</summary>
    const int FailureLetters = 24;

    static readonly PixelSize Usual = new(1280, 720), Smallest = new(640, 360);
    static readonly Color Night = new(24, 19, 40);

    readonly Assets _content;
    Texture2D? _loadingPicture;

    /// <summary>Without a size it takes most of the monitor. Only a window that is played waits for the display's rhythm.</summary>
    public Window(PixelSize? size, Assets content, bool isPlayed)
    {
        _content = content;
        Memory.ForbidHoarding();
        RaylibLog.Listen();
        Raylib.SetConfigFlags(ConfigFlags.AlwaysRunWindow | (isPlayed ? ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint : 0));
        Raylib.InitWindow((size ?? Usual).Width, (size ?? Usual).Height, Title);
        Raylib.SetExitKey(KeyboardKey.Null);
        if (!isPlayed)
            return;
        MouseButtons.Listen();
        Raylib.SetWindowMinSize(Smallest.Width, Smallest.Height);
        if (size is null)
            FitMonitor();
        if (!OperatingSystem.IsMacOS())   // its windows have none
            SetIcon();
    }

    public PixelSize Size => PixelSize.Of(new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight()));

    /// <summary>Virtual screens report none. The common 59.94 comes as 59, and frames at that pace would stumble once a second.</summary>
    public int RefreshRate => Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()) is > 0 and not 59 and var rate ? rate : 60;

    /// <summary>When the loading picture was first on the screen.</summary>
    public DateTime FirstShown { get; private set; }

    public bool IsVisible => !Raylib.IsWindowMinimized() && !Raylib.IsWindowHidden();

    public bool HasFocus => IsVisible && Raylib.IsWindowFocused();

    /// <summary>Covers the monitor without changing its mode, and lets other windows come to the front as usual.</summary>
    public void ToggleFullScreen()
    {
        // Who pressed F11 in a long frame may have left since, and the window manager would take the window that he went to.
        if (!HasFocus || XServer.ToggleFullScreen())
            return;
        Raylib.ToggleBorderlessWindowed();
        Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
    }

    public static void LockCursor(bool isLocked)
    {
        if (isLocked)
            Raylib.DisableCursor();
        else
            Raylib.EnableCursor();
    }

    public static void Minimise() => Raylib.MinimizeWindow();

    public static void Copy(string text) => Raylib.SetClipboardText(text);

    public void WaitForDisplay(bool waits)
    {
        if (waits)
            Raylib.SetWindowState(ConfigFlags.VSyncHint);
        else
            Raylib.ClearWindowState(ConfigFlags.VSyncHint);
    }

    /// <summary>From here on Raylib draws flat into the window, in pixels from its top left corner.</summary>
    public void BeginFlat()
    {
        PixelSize size = Size;
        RenderTarget.UseWindow(size);
        Rlgl.SetMatrixProjection(Matrix4x4.Transpose(Matrix4x4.CreateOrthographicOffCenter(0, size.Width, size.Height, 0, 0, 2)));
        Rlgl.SetMatrixModelView(Matrix4x4.Identity);
    }

    public void Clear()
    {
        BeginFlat();
        Raylib.ClearBackground(Night);
    }

    /// <summary>Unlike Raylib's own end of a frame, this neither waits nor swallows input.</summary>
    public void Present()
    {
        Rlgl.DrawRenderBatchActive();
        Raylib.SwapScreenBuffer();
    }

    public void DrawLoadingPicture()
    {
        Clear();
        Texture2D picture = _loadingPicture ??= Raylib.LoadTexture(_content.Locate("Illustrations/loading.png"));
        if (picture.Id == 0)
            return;
        Raylib.SetTextureFilter(picture, TextureFilter.Bilinear);
        Vector2 window = Size.Vector, whole = new(picture.Width, picture.Height);
        float scale = MathF.Max(window.X / whole.X, window.Y / whole.Y);
        Raylib.DrawTextureEx(picture, (window - (whole * scale)) / 2, 0, scale, Color.White);
    }

    /// <summary>It takes 8 MB, and reading it again no more than a few frames.</summary>
    public void ForgetLoadingPicture()
    {
        if (_loadingPicture is { } picture)
            Raylib.UnloadTexture(picture);
        _loadingPicture = null;
    }

    /// <summary>Twice, since some desktops drop what a window shows before they have heard from it.</summary>
    public void ShowLoadingPicture()
    {
        for (int i = 0; i < 2; i++)
        {
            Raylib.PollInputEvents();
            DrawLoadingPicture();
            Present();
        }
        FirstShown = DateTime.Now;
    }

    /// <summary>Stays until the window is closed: whoever started the game with a click has no terminal to read. It can do without content.</summary>
    public void ShowFailure(string reason, string? logFile)
    {
        string text = $"The game can't go on.\n\n{reason}\n\n{(logFile is null ? "" : $"There is more in {logFile}")}";
        text = Regex.Replace(text, "(?=.{91})(?:(.{1,90}) |(.{90}))", "$1$2\n");   // at a blank, where a line has one
        ResetDrawing();
        Raylib_cs.Font font = FontFor(text);
        while (!Raylib.WindowShouldClose())
        {
            Clear();
            Raylib.DrawTextEx(font, text, new(60), FailureLetters, 0, Color.RayWhite);
            Present();
            Thread.Sleep(50);
            Raylib.PollInputEvents();
        }
    }

    public void Dispose()
    {
        ForgetLoadingPicture();
        Raylib.CloseWindow();
    }

    /// <summary>A failure in the middle of a frame leaves the graphics card set up for whatever was being drawn.</summary>
    static void ResetDrawing()
    {
        Rlgl.DrawRenderBatchActive();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableColorBlend();
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.DisableDepthTest();
        Rlgl.DisableScissorTest();
        Rlgl.DisableBackfaceCulling();
    }

    /// <summary>The game's type with the letters of a text, or Raylib's own coarse one if the content can't be read.</summary>
    Raylib_cs.Font FontFor(string text)
    {
        try
        {
            byte[] file = _content.Bytes(new GameSetup().Font);
            _ = new Engine.Font(file);   // checks it: Raylib would crash on a damaged one
            int[] letters = [.. text.EnumerateRunes().Select(letter => letter.Value).Distinct()];
            return Raylib.LoadFontFromMemory(".ttf", file, FailureLetters, letters, letters.Length);
        }
        catch (Exception error)
        {
            Log.Trace($"The failure is shown in Raylib's type. {error.Message}");
            return Raylib.GetFontDefault();
        }
    }

    void SetIcon()
    {
        Image icon = Raylib.LoadImage(_content.Locate("Illustrations/program_icon.png"));
        if (!Raylib.IsImageValid(icon))
            return;
        Raylib.ImageResize(ref icon, 128, 128);
        Raylib.SetWindowIcon(icon);
        Raylib.UnloadImage(icon);
    }

    static void FitMonitor()
    {
        int monitor = Raylib.GetCurrentMonitor();
        Vector2 room = new(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor)), fits = room / Usual.Vector;
        float most = MathF.Min(fits.X, fits.Y), scale = MathF.Max(most * ShareOfMonitor, MathF.Min(most * ShareOfSmallMonitor, 1));
        if (scale is 1 or <= 0)
            return;
        PixelSize size = Usual.Times(scale);
        Vector2 corner = Raylib.GetMonitorPosition(monitor) + ((room - size.Vector) / 2);
        Raylib.SetWindowSize(size.Width, size.Height);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }
}
