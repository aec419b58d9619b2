/// <summary>Refers to a game of the catalogue by its id.</summary>
public sealed class MiniGameIDReference
{
    [MiniGameReference]
    public string id = "";
}
