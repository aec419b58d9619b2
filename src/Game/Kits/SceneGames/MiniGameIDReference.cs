/// <summary>Names a game of the catalogue.</summary>
public sealed class MiniGameIDReference
{
    [MiniGameReference]
    public string id = "";
}
