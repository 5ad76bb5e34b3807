using Raylib_cs;
using Vantor.Desktop.Graphics;
using Vantor.Desktop.Stages;

namespace Vantor.Desktop.Drawing;

/// <summary>Drawing that lets what is behind it show through, and hides nothing that is drawn later.</summary>
/// <remarks>Both calls make Raylib put away the shader that was in use.</remarks>
static class Blending
{
    /// <summary>A picture's alpha is its opacity and grows; the window's holds the glow and stays as it is.</summary>
    public static void Begin(int sourceFactor, Stage stage)
    {
        var (ownAlpha, formerAlpha) = stage.IsPicture ? (OpenGL.One, OpenGL.OneMinusSourceAlpha) : (OpenGL.Zero, OpenGL.One);
        Rlgl.SetBlendFactorsSeparate(sourceFactor, OpenGL.OneMinusSourceAlpha, ownAlpha, formerAlpha, OpenGL.Add, OpenGL.Add);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthMask();
    }

    public static void End()
    {
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthMask();
    }
}
