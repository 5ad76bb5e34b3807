using System.Runtime.InteropServices;

namespace Vantor.Desktop.Graphics;

/// <summary>The few calls that Raylib doesn't pass on. All are as old as OpenGL 1.1, so each system's library exports them.</summary>
static unsafe class OpenGL
{
    public const int Byte = 0x1400, UnsignedByte = 0x1401, Float = 0x1406;
    public const int Zero = 0, One = 1, SourceAlpha = 0x302, OneMinusSourceAlpha = 0x303, Add = 0x8006;
    public const int NearerOrEqual = 0x203, Farther = 0x204;

    const int RendererName = 0x1F01, Texture2D = 0xDE1, CompareMode = 0x884C, CompareWithReference = 0x884E, NoBuffer = 0;
    const int LastLevel = 0x813D, Rgba = 0x1908, Rgba8 = 0x8058, Depth = 0x1902, Depth24 = 0x81A6, UnsignedInt = 0x1405;

    static readonly nint Library = NativeLibrary.Load(
        OperatingSystem.IsWindows() ? "opengl32.dll"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
        : "libGL.so.1");

    static readonly nint DepthFunction = Find("glDepthFunc"), FlushFunction = Find("glFlush");

    /// <summary>What the driver calls the graphics hardware.</summary>
    public static string Renderer => Marshal.PtrToStringUTF8(((delegate* unmanaged<int, nint>)Find("glGetString"))(RendererName)) ?? "";

    /// <summary>On Linux: the window's connection to the X server, or 0.</summary>
    public static nint XDisplay => ((delegate* unmanaged<nint>)Find("glXGetCurrentDisplay"))();

    public static void PassDepthIf(int comparison) => ((delegate* unmanaged<int, void>)DepthFunction)(comparison);

    /// <summary>Has what was drawn so far painted while the rest is prepared. Software rendering would otherwise wait for the whole frame.</summary>
    public static void Flush() => ((delegate* unmanaged<void>)FlushFunction)();

    /// <summary>
    /// Takes a picture with its smaller copies behind it. Raylib tells their number too late: software rendering would hold the largest twice,
    /// and copy it in the next frame.
    /// </summary>
    public static uint LoadTexture(byte* pixels, PixelSize size, int levels)
    {
        uint id = BindNewTexture();
        ((delegate* unmanaged<int, int, int, void>)Find("glTexParameteri"))(Texture2D, LastLevel, levels - 1);
        for (int level = 0; level < levels; level++)
        {
            int width = Math.Max(1, size.Width >> level), height = Math.Max(1, size.Height >> level);
            FillTexture(level, Rgba8, width, height, Rgba, UnsignedByte, pixels);
            pixels += 4 * width * height;
        }
        return id;
    }

    /// <summary>Raylib leaves the number of bits to the driver. With 16, stripes would cover whatever lies flat.</summary>
    public static uint LoadDepthTexture(PixelSize size)
    {
        uint id = BindNewTexture();
        FillTexture(level: 0, Depth24, size.Width, size.Height, Depth, UnsignedInt, pixels: null);
        return id;
    }

    /// <summary>Makes the bound depth texture answer how much of a sample is lit, rather than how deep it is.</summary>
    public static void CompareBoundTexture() =>
        ((delegate* unmanaged<int, int, int, void>)Find("glTexParameteri"))(Texture2D, CompareMode, CompareWithReference);

    /// <summary>Says that the bound framebuffer has depth alone. Without this OpenGL 3.3 may refuse to draw into it.</summary>
    public static void DoWithoutColour()
    {
        ((delegate* unmanaged<int, void>)Find("glDrawBuffer"))(NoBuffer);
        ((delegate* unmanaged<int, void>)Find("glReadBuffer"))(NoBuffer);
    }

    static uint BindNewTexture()
    {
        uint id;
        ((delegate* unmanaged<int, uint*, void>)Find("glGenTextures"))(1, &id);
        ((delegate* unmanaged<int, uint, void>)Find("glBindTexture"))(Texture2D, id);
        return id;
    }

    static void FillTexture(int level, int stored, int width, int height, int given, int type, void* pixels) =>
        ((delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)Find("glTexImage2D"))(
            Texture2D, level, stored, width, height, 0, given, type, pixels);

    static nint Find(string function) => NativeLibrary.GetExport(Library, function);
}
