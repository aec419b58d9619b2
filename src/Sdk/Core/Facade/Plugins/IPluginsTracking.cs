/*
 * Takes tracking events by name, such as CoreInitializer's mismatch event.
 */
namespace Norvella;

public interface IPluginsTracking
{
    void LogEvent(string name);
}
