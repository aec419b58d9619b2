/*
 * Renders one camera's view with a given shader by collecting the visible meshes into batches,
 * uploading them and drawing them into the target's framebuffer. Programs are built on the first
 * use of a shader and kept in a dictionary. The pass ends by restoring the state for 2D drawing.
 */
using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Graphics;
using Raylib_cs;
using Shader = Driftrow.Engine.Graphics.Shader;

namespace Driftrow.Engine.Desktop.World;

/// <summary>Draws the opaque meshes that a camera sees with one shader in place of their own, unlit and without smoothing.</summary>
internal sealed class ReplacementRenderer
{
    private readonly Dictionary<Shader, MaterialProgram> programs = [];
    /// <summary>
    /// Without the split, Add would leave the key's material null for materials that have no shader
    /// of their own, and the callback in Draw passes that material to the program.
    /// </summary>
    private readonly MeshBatches batches = new() { SplitsByMaterial = true };

    public void Draw(Camera camera, RenderTarget target, Shader shader)
    {
        var view = new View(camera.Transform.LocalToWorld, camera.Projection, isUpsideDown: true);
        batches.Begin(view.Eye, isShadow: false);
        foreach (var item in RenderScene.Current.Renderers)
        {
            if ((camera.LayerMask & (1 << item.Object.Layer)) != 0 && view.Intersects(item.CurrentBoundingSphere))
                item.DrawNow(batches);
        }

        batches.Upload();
        var area = camera.PixelArea;
        Rlgl.EnableFramebuffer(GpuTarget.Of(target).Framebuffer);
        // Converts an area measured from the top to OpenGL's origin at the bottom: in a target 600
        // pixels high, a Bottom of 200 gives y = 400.
        Rlgl.Viewport((int)area.X, target.Height - (int)area.Bottom, (int)area.Width, (int)area.Height);
        RenderState.Opaque(view.IsUpsideDown);

        var program = ProgramOf(shader);
        program.Program.Use();
        program.Program.Set("viewProjection", view.ToClip);
        program.Program.Set("time", WorldRenderer.ShaderTime);
        batches.DrawOpaque(key => program.Use(key.Material!));
        RenderState.Restore2D();
    }

    private MaterialProgram ProgramOf(Shader shader)
    {
        if (programs.TryGetValue(shader, out var cached))
            return cached;
        return programs[shader] = new MaterialProgram(
            ShaderProgram.FromSource(shader.Name, ShaderProgram.Include("mesh.vertex"), shader.Fragment)
        );
    }
}
