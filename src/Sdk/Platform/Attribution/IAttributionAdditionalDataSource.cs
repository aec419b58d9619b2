using System.Threading.Tasks;

namespace Norvella.Attribution;

/// <summary>Provides additional key-value pairs for attribution. An instance of each implementing class is created automatically.</summary>
public interface IAttributionAdditionalDataSource
{
    bool Enabled { get; }

    void Initialize();

    Task<List<(string key, string value)>> GetAdditionalDataAsync();
}
