namespace Driftrow.Content.Tables;

/// <summary>What a workshop makes of what.</summary>
public sealed class RecipeRow : TableRow
{
    public string Hut { get; set; } = "";

    public int Amount { get; set; }

    public ResourceManager.Type Input { get; set; }

    public ResourceManager.Type Output { get; set; }

    internal override object Key => (Hut, Output);
}
