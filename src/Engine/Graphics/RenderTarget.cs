namespace Driftrow.Engine.Graphics;

/// <summary>A texture that cameras render into. It can be used like any other texture and keeps its last contents.</summary>
public sealed class RenderTarget(int width, int height) : Texture(width, height)
{
    /// <summary>The current contents, read back from the GPU. This is slow.</summary>
    public override uint[] Pixels => Host.Current.Platform.Graphics.Read(this);

    /// <summary>Fills the target with one colour and clears its depth buffer.</summary>
    public void Clear(Color color) => Host.Current.Platform.Graphics.Clear(this, color);

    /// <summary>Frees the target's GPU memory now. Its contents are lost.</summary>
    public void Release() => Host.Current.Platform.Graphics.Release(this);
}
