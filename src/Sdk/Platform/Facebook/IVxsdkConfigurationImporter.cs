namespace Norvella;

/// <summary>Reads the settings of the publisher's earlier SDK. Build tooling implements it.</summary>
public interface IVxsdkConfigurationImporter
{
    string? GetAndroidValue(string key);

    string? GetIosValue(string key);
}
