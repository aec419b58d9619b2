using Driftrow.Engine;
using Norvella.Google.Sheets;

namespace Norvella;

/// <summary>
/// A module's settings. The public fields are the keys of the node's JSON; a field missing from the JSON keeps its code default. Patches
/// change the node in place and then raise <see cref="UpdatedExternally"/>.
/// </summary>
public abstract class ConfigNode : IExternalUpdateNotifier, IExternalUpdateController
{
    [DontSerializeToConfig]
    public bool useThisConfig = true;

    [DontSerializeToConfig]
    public bool isUpToDateWithConfig = true;

    [DontSerializeToConfig]
    public GoogleSheetsCache? googleSheetsCache;

    public event Action? UpdatedExternally;

    /// <summary>Never raised; kept for compatibility.</summary>
    public event Action? ContainerUpdated
    {
        add { }
        remove { }
    }

    /// <summary>The node's key in the configuration.</summary>
    public abstract string Key { get; }

    public virtual bool WantsExternalUpdates => true;

    public virtual bool SupportsCache => true;

    public virtual bool SupportsGoogleSheets => false;

    void IExternalUpdateNotifier.UpdatedExternally()
    {
        OnContentExternallyUpdated();
        Guard.Raise(UpdatedExternally);
    }

    /// <summary>A hook for configuration editors; the running app does not call it.</summary>
    public virtual void OnDeserialization() { }

    public virtual void OnWillSerialize() { }

    public virtual bool IsValid() => true;

    public virtual bool Validate() => false;

    public virtual void OnOwnerContainerUpdated() { }

    protected virtual void OnContentExternallyUpdated() { }
}
