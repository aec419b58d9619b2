using System.Numerics;
using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Desktop.World;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Ui;

/// <summary>Draws the interface of the running host over the world.</summary>
public sealed class UiOverlay : IOverlay
{
    private const int LetterSlot = 0;
    private const int PictureSlot = 1;

    private readonly Lazy<ShaderProgram> program = new(static () => new ShaderProgram("ui.vertex", "ui.fragment"));
    private readonly Lazy<QuadBuffer> buffer = new(static () => new QuadBuffer());
    private readonly LetterTexture letters = new();

    /// <summary>Draw calls of the last picture.</summary>
    public int CallCount { get; private set; }

    public void Draw(int width, int height, float blend)
    {
        var list = Host.Current.Get<UiSystem>().Draw(blend);
        CallCount = list.Batches.Count;
        if (CallCount == 0) return;
        Rlgl.DrawRenderBatchActive();
        State.SeeThrough();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        program.Value.Use();
        program.Value.Set("screen", new Vector2(width, height));
        buffer.Value.Upload(list.Quads);
        foreach (var batch in list.Batches)
        {
            // Sending a texture unbinds others, so both are ready before either is bound.
            var (atlas, picture) = (letters.IdOf(list.Atlas), GpuTexture.IdOf(batch.Texture ?? Texture.White));
            program.Value.Set("letters", LetterSlot, atlas);
            program.Value.Set("picture", PictureSlot, picture);
            buffer.Value.Draw(batch.First, batch.Count);
        }

        State.Flat();
    }
}
