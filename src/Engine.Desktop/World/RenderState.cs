using Raylib_cs;

namespace Driftrow.Engine.Desktop.World;

/// <summary>The graphics processor's switches for each kind of drawing.</summary>
internal static class RenderState
{
    private const int Front = 0;
    private const int Back = 1;

    /// <summary>For solid meshes. Their seen side is the one that the processor calls the back, unless all is upside down.</summary>
    public static void Opaque(bool isUpsideDown)
    {
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(isUpsideDown ? Back : Front);
    }

    /// <summary>Puts solid bodies that are only faded into the depths, so that their far sides don't show through.</summary>
    public static void DepthOnly() => Rlgl.ColorMask(false, false, false, false);

    /// <summary>For what lets the ground show through. The opacity of the whole never falls.</summary>
    public static void Transparent()
    {
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthMask();
        Rlgl.SetBlendFactorsSeparate(
            Rlgl.SRC_ALPHA,
            Rlgl.ONE_MINUS_SRC_ALPHA,
            Rlgl.ONE,
            Rlgl.ONE_MINUS_SRC_ALPHA,
            Rlgl.FUNC_ADD,
            Rlgl.FUNC_ADD
        );
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
    }

    /// <summary>What the library's own flat drawing expects.</summary>
    public static void Flat()
    {
        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(Back);
        Rlgl.DisableVertexArray();
        Rlgl.DisableVertexBuffer();
        Rlgl.DisableShader();
        for (var slot = TextureSlots.Count - 1; slot >= 0; slot--)
        {
            Rlgl.ActiveTextureSlot(slot);
            Rlgl.DisableTexture();
        }
    }
}
