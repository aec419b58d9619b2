namespace Norvella;

/// <summary>The legacy form of <see cref="IPropertyTreeUpdateWatcher"/>, and notified before it.</summary>
public interface IContainerUpdateWatcher
{
    void OwnerContainerUpdated();
}
