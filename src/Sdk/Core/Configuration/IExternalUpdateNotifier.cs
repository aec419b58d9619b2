namespace Norvella;

/// <summary>Wants to know when a patch of the configuration has changed it.</summary>
public interface IExternalUpdateNotifier
{
    void UpdatedExternally();
}
