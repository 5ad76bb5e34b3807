/*
 * Owns one framebuffer and its textures, which are made only when first needed: Use compares the
 * wanted size with _size, which starts at 0x0, and calls Create when they differ. Create frees the
 * old set through Dispose before it builds the next. Drawing stays in the target after Use until
 * UseWindow or another target takes over.
 */
using Raylib_cs;

namespace Vantor.Desktop.Graphics;

/// <summary>Textures to draw into, for colour, depth or both.</summary>
sealed unsafe class RenderTarget(bool hasColour = true, bool hasDepth = true) : IDisposable
{
    const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;

    uint _framebuffer;
    PixelSize _size;

    public Texture2D Colour { get; private set; }

    public Texture2D Depth { get; private set; }

    /// <summary>Sends all drawing to the window again.</summary>
    public static void UseWindow(PixelSize size)
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, size.Width, size.Height);
    }

    /// <summary>Sends all drawing here. The textures are made anew when the size has changed.</summary>
    public void Use(PixelSize size)
    {
        if (size != _size)
            Create(size);
        Rlgl.EnableFramebuffer(_framebuffer);
        Rlgl.Viewport(0, 0, size.Width, size.Height);
    }

    public void Dispose()
    {
        // Zero means that nothing is held, so Create can call this before the first build, and a
        // second call does nothing.
        if (_framebuffer == 0)
            return;
        // Without colour the id is still 0, which OpenGL ignores when it deletes textures.
        Rlgl.UnloadTexture(Colour.Id);
        Rlgl.UnloadFramebuffer(_framebuffer);   // takes the depth along
        (_framebuffer, _size) = (0, default);
    }

    void Create(PixelSize size)
    {
        Dispose();
        (_framebuffer, _size) = (Rlgl.LoadFramebuffer(), size);
        if (hasColour)
            Colour = Attach(Rlgl.LoadTexture(null, size.Width, size.Height, Format, 1), FramebufferAttachType.ColorChannel0);
        if (hasDepth)
            Depth = Attach(OpenGL.LoadDepthTexture(size), FramebufferAttachType.Depth);
        if (!hasColour)
        {
            // The next call names no framebuffer, so the new one must be bound first.
            Rlgl.EnableFramebuffer(_framebuffer);
            OpenGL.DoWithoutColour();
        }
    }

    /// <summary>
    /// Needs _framebuffer and _size to be set already.
    /// </summary>
    Texture2D Attach(uint id, FramebufferAttachType place)
    {
        Rlgl.FramebufferAttach(_framebuffer, id, place, FramebufferAttachTextureType.Texture2D, 0);
        return Textures.Smooth(id, _size, Format);
    }
}
