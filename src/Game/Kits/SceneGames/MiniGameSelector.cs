/// <summary>The order in which the scene games are played.</summary>
public sealed class MiniGameSelector : DataAsset
{
    public List<MiniGameIDReference> gameOrder = [];
}
