namespace Norvella.Assets;

/// <summary>Settings of the assets service: the server and the list of its resources.</summary>
public class AssetsConfigNode : ConfigNode
{
    public const string ConfigKey = "CoreAssets";

    /// <summary>Milliseconds without data after which a download fails.</summary>
    public int timeout = 60000;

    /// <summary>Days after its last use at which a temporary file is deleted.</summary>
    public int temporaryResourcesRetention = 7;
    public AssetsServerConfig? serverConfig;
    public List<AssetsResource> resources = [];

    private TimeSpan? retention;

    public override string Key => ConfigKey;

    public TimeSpan TemporaryResourcesRetentionTimeSpan =>
        retention ??= TimeSpan.FromDays(Math.Clamp(temporaryResourcesRetention, 0, TimeSpan.MaxValue.Days));

    /// <summary>The resources, without the nulls that a patch may have left.</summary>
    public IEnumerable<AssetsResource> Resources => resources?.OfType<AssetsResource>() ?? [];

    public AssetsResource FindResource(string identifier) =>
        Resources.FirstOrDefault(resource => resource.identifier == identifier)
        ?? throw new ArgumentException($"Could not find resource named \"{identifier}\" in Assets config.");
}
