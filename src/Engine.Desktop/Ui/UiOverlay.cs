/*
 * Turns the UI's draw list into GPU draw calls, one per batch. Prepare fetches the list and
 * uploads its quads, and must run before the two drawing passes, which share that list and buffer.
 * Each pass walks all the batches but takes only those whose IsInWorld matches, so a batch belongs
 * to exactly one pass.
 */
using System.Numerics;
using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Desktop.World;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Ui;

/// <summary>Draws the current host's UI over the world.</summary>
public sealed class UiOverlay : IOverlay
{
    /// <summary>
    /// Indexed by the kind's numeric value, so the values of UiQuadKind must run from 0 without
    /// gaps.
    /// </summary>
    private readonly Lazy<ShaderProgram[]> programs = new(static () =>
        Enum.GetNames<UiQuadKind>().Select(static kind => new ShaderProgram("ui.vertex", "ui.fragment", kind.ToUpperInvariant())).ToArray()
    );
    /// <summary>
    /// Created on first use, because QuadBuffer calls OpenGL as soon as it is constructed.
    /// </summary>
    private readonly Lazy<QuadBuffer> buffer = new(static () => new QuadBuffer());
    private readonly GlyphAtlasTexture atlasTexture = new();
    private UiDrawList list = new();

    /// <summary>The number of draw calls in the last frame.</summary>
    public int DrawCallCount { get; private set; }

    public void Prepare(float blend)
    {
        list = Host.Current.Get<UiSystem>().Draw(blend);
        DrawCallCount = list.Batches.Count;
        if (DrawCallCount > 0)
            buffer.Value.Upload(list.Quads);
    }

    public void DrawInWorld(int width, int height) => Draw(width, height, isInWorld: true);

    public void Draw(int width, int height) => Draw(width, height, isInWorld: false);

    private void Draw(int width, int height, bool isInWorld)
    {
        if (DrawCallCount == 0)
            return;
        // Flushes what Raylib has queued, which would otherwise be drawn later, with the state set
        // below.
        Rlgl.DrawRenderBatchActive();
        RenderState.Transparent();
        if (isInWorld)
            Rlgl.EnableDepthTest();
        else
            Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        foreach (var batch in list.Batches)
        {
            if (batch.IsInWorld != isInWorld)
                continue;
            // Get the texture before binding anything: an upload unbinds other textures.
            var texture = batch.Kind == UiQuadKind.Letter ? atlasTexture.IdOf(list.Atlas) : GpuTexture.IdOf(batch.Texture ?? Texture.White);
            var program = programs.Value[(int)batch.Kind];
            program.Use();
            program.Set("screen", new Vector2(width, height));
            program.Set("picture", 0, texture);
            buffer.Value.Draw(batch.First, batch.Count);
        }

        RenderState.Restore2D();
    }
}
