namespace Norvella.Attribution;

/// <summary>A data source that provides fallback values when it times out.</summary>
public interface IAttributionAdditionalDataSourceWithTimeout : IAttributionAdditionalDataSource
{
    List<(string key, string value)> GetAdditionalDataAfterTimeout();
}
