using Driftrow.Engine;
using Norvella.Google.Sheets;

namespace Norvella;

/// <summary>
/// A module's settings. The public fields are the keys of the node's JSON and keep their code defaults where it names
/// none. Whoever holds the node sees patched values at once; <see cref="UpdatedExternally"/> tells of them.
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

    /// <summary>Nothing tells of it any more.</summary>
    public event Action? ContainerUpdated
    {
        add { }
        remove { }
    }

    /// <summary>Where the node lies in the configuration.</summary>
    public abstract string Key { get; }

    public virtual bool WantsExternalUpdates => true;

    public virtual bool SupportsCache => true;

    public virtual bool SupportsGoogleSheets => false;

    void IExternalUpdateNotifier.UpdatedExternally()
    {
        OnContentExternallyUpdated();
        Guard.Raise(UpdatedExternally);
    }

    /// <summary>For editors of the configuration; the running app does not call it.</summary>
    public virtual void OnDeserialization() { }

    public virtual void OnWillSerialize() { }

    public virtual bool IsValid() => true;

    public virtual bool Validate() => false;

    public virtual void OnOwnerContainerUpdated() { }

    protected virtual void OnContentExternallyUpdated() { }
}
