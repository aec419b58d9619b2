namespace Norvella.WebConfigurator;

/// <summary>Which diff the installation got. The configuration service fills it through the diff itself.</summary>
public sealed class RemoteDiffConfigNode : ConfigNode
{
    public const string ConfigKey = "diffInfo";

    /// <summary>Empty when the diff is not part of an experiment.</summary>
    public string experimentUuid = "";
    public string experimentDiffShortId = "";
    public string diffUuid = "";
    public string groupName = "";

    public override string Key => ConfigKey;

    /// <summary>The configuration only holds nodes weakly: keep it while listening to it.</summary>
    internal static RemoteDiffConfigNode Current => Core.Config.GetConfigNode<RemoteDiffConfigNode>(ConfigKey);
}
