namespace Norvella;

/// <summary>An object deserialized from the configuration's root that is notified of every change to the root.</summary>
public interface IPropertyTreeUpdateWatcher
{
    void OwnerPropertyTreeUpdated();
}
