namespace Norvella.Privacy.Usercentrics;

/// <summary>The consent platform on one kind of device. The app uses the first class found that derives from it.</summary>
public abstract class UsercentricsNativeProxyWrapper
{
    public abstract void ShowFirstLayerIfNeeded(Action<ConsentViewResult> callback);

    public abstract void ShowSecondLayer(Action<ConsentViewResult> callback);

    public abstract void ReinitializeConsent();
}
