namespace Norvella.Attribution;

/// <summary>A source that may take long, and then has something else to offer.</summary>
public interface IAttributionAdditionalDataSourceWithTimeout : IAttributionAdditionalDataSource
{
    List<(string key, string value)> GetAdditionalDataAfterTimeout();
}
