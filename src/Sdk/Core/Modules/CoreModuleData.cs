namespace Norvella.ModuleInfo;

/// <summary>The id and version of one SDK module in this build.</summary>
public sealed class CoreModuleData
{
    public string id = "";
    public string version = "";
    public string displayName = "";
    public string subscriptionStream = "";

    public bool IsPublicStream => subscriptionStream == "public";

    public bool IsCustomStream => subscriptionStream is not ("public" or "alpha");

    public string Stream => subscriptionStream;

    /// <summary>The leading numbers of <see cref="version"/>, or 0.0.0 when there are none.</summary>
    public Version Version =>
        Version.TryParse(string.Join('.', version.Split('/')[0].Split('.').Take(4)), out var parsed) ? parsed : new Version(0, 0, 0);
}
