using System.Threading.Tasks;

namespace Norvella.Attribution;

/// <summary>Adds values to what attribution sends from its start on. One of each class is made.</summary>
public interface IAttributionAdditionalDataSource
{
    bool Enabled { get; }

    void Initialize();

    Task<List<(string key, string value)>> GetAdditionalDataAsync();
}
