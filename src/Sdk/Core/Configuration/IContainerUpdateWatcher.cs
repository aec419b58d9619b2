namespace Norvella;

/// <summary>The older form of <see cref="IPropertyTreeUpdateWatcher"/>, told first.</summary>
public interface IContainerUpdateWatcher
{
    void OwnerContainerUpdated();
}
