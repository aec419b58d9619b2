using Raylib_cs;

namespace Driftrow.Engine.Desktop.World;

/// <summary>Sets the GPU's blend, depth and culling state for each kind of pass.</summary>
internal static class RenderState
{
    private const int Front = 0;
    private const int Back = 1;

    /// <summary>The state for opaque meshes. Their visible faces are OpenGL's back faces, unless the view is flipped vertically.</summary>
    public static void Opaque(bool isUpsideDown)
    {
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(isUpsideDown ? Back : Front);
    }

    /// <summary>The state for the depth prepass of faded meshes, which keeps their far sides from showing through.</summary>
    public static void DepthOnly() => Rlgl.ColorMask(false, false, false, false);

    /// <summary>The state for alpha blending. The destination's alpha never decreases.</summary>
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

    /// <summary>Restores the state that Raylib's 2D drawing expects.</summary>
    public static void Restore2D()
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
