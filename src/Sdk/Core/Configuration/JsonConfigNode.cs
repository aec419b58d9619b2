using Driftrow.Engine;

namespace Norvella;

/// <summary>Settings whose key in the configuration is the full name of their type.</summary>
public abstract class JsonConfigNode : IExternalUpdateNotifier, IExternalUpdateController
{
    public event Action? UpdatedExternally;

    public virtual bool WantsExternalUpdates => true;

    void IExternalUpdateNotifier.UpdatedExternally()
    {
        OnContentExternallyUpdated();
        Guard.Raise(UpdatedExternally);
    }

    public static string GetConfigKey(Type type) => type.FullName!;

    protected virtual void OnContentExternallyUpdated() { }
}
