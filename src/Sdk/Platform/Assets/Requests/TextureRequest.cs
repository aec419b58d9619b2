/*
 * Adds typed events to the request state kept by the base class: a change of progress raises
 * ProgressUpdated, and the base class's finish hook raises Finished.
 */
using Driftrow.Engine;
using Driftrow.Engine.Graphics;

namespace Norvella.Assets;

public sealed class TextureRequest(ITextureLoadArgs? textureLoadArgs = null) : AssetRequest, ITextureRequest
{
    public event Action<ITextureRequest>? ProgressUpdated;

    public event Action<ITextureRequest>? Finished;

    public Texture? LoadedTexture { get; set; }

    public ITextureLoadArgs TextureLoadArgs { get; } = textureLoadArgs ?? new TextureLoadArgs();

    public override float Progress
    {
        set
        {
            // Setting 0.5 twice in a row raises the event once.
            if (value == base.Progress)
                return;
            base.Progress = value;
            Guard.Raise(ProgressUpdated, this);
        }
    }

    protected override void OnFinished() => Guard.Raise(Finished, this);
}
