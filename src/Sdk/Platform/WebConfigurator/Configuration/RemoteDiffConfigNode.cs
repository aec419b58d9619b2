namespace Norvella.WebConfigurator;

/// <summary>Identifies the diff that this installation received. The configuration service sets these values in the diff itself.</summary>
public sealed class RemoteDiffConfigNode : ConfigNode
{
    public const string ConfigKey = "diffInfo";

    /// <summary>Empty when the diff is not part of an experiment.</summary>
    public string experimentUuid = "";
    public string experimentDiffShortId = "";
    public string diffUuid = "";
    public string groupName = "";

    public override string Key => ConfigKey;

    /// <summary>The current node. The configuration references nodes weakly, so keep a reference while subscribed to it.</summary>
    internal static RemoteDiffConfigNode Current => Core.Config.GetConfigNode<RemoteDiffConfigNode>(ConfigKey);
}
