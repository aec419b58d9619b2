namespace Driftrow.Engine.Graphics;

/// <summary>
/// The sea: a moving surface around the camera at its object's height, with foam round each <see cref="Floater"/>.
/// </summary>
public sealed class WaterSurface : Component
{
    protected internal override void OnEnabled() => RenderScene.Current.Add(this);

    protected internal override void OnDisabled() => RenderScene.Current.Remove(this);
}
