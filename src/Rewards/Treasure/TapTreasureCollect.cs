namespace KyrraSDK;

/// <summary>A chest that is collected by a click or a tap.</summary>
public sealed class TapTreasureCollect : BaseTreasureCollect
{
    protected override void OnFrame()
    {
        if (!Pointer.WentDown || UiInput.IsPointerOver || Camera.Main is not { } camera)
            return;
        if (PhysicsRay.All(camera.ScreenToRay(Pointer.Position), camera.Far, triggers: true).Exists(hit => hit.Object == Object))
            OnCollect();
    }
}
