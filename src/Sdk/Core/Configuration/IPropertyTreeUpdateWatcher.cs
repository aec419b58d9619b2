namespace Norvella;

/// <summary>For an object read from the root of the configuration: hears of every change there.</summary>
public interface IPropertyTreeUpdateWatcher
{
    void OwnerPropertyTreeUpdated();
}
