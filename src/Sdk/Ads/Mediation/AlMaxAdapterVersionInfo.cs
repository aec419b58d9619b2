using Driftrow.Engine.Resources;
using Norvella.Serialization.Json;
using Norvella.Utility;

namespace Norvella.Advertisements.AlMax;

/// <summary>The name and version of a mediation adapter included in the build.</summary>
public sealed class AlMaxAdapterVersionInfo
{
    public const string FileName = "ApplovinMaxAdapterVersionInfo";
    public const string ResourceLoadPath = "Core/" + FileName;
    public const string FileExtension = ".json";
    public const string RelativeFilePath = "Core/Resources/" + ResourceLoadPath + FileExtension;

    public string name = "";
    public string version = "";

    /// <summary>The adapters included in the app. Build tools write this list.</summary>
    public static List<AlMaxAdapterVersionInfo> AdapterList
    {
        get =>
            ResourceStore.Text(ResourceLoadPath) is { Length: > 0 } text
                ? Json.DeserializeFromString<List<AlMaxAdapterVersionInfo>>(text) ?? []
                : [];
        set
        {
            var sorted = value.OrderBy(adapter => adapter.name, StringComparer.Ordinal).ToList();
            FileUtility.WriteTextFile(Json.SerializeToString(sorted, pretty: true), RelativeFilePath, TargetDirectory.DataPath);
        }
    }
}
