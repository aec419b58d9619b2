namespace Norvella;

/// <summary>A settings object that is notified after a configuration patch has changed it.</summary>
public interface IExternalUpdateNotifier
{
    void UpdatedExternally();
}
