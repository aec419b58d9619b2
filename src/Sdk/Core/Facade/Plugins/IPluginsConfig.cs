/*
 * Looks up plugin parameters by key and announces newly downloaded values.
 */
namespace Norvella;

public interface IPluginsConfig
{
    event Action? NewConfigDownloaded;

    string GetParameter(string key, string defaultValue);
}
