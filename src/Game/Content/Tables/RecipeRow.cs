namespace Driftrow.Content.Tables;

/// <summary>A row of recipes.csv: the input and output of one workshop recipe.</summary>
public sealed class RecipeRow : TableRow
{
    public string Hut { get; set; } = "";

    public int Amount { get; set; }

    public ResourceManager.Type Input { get; set; }

    public ResourceManager.Type Output { get; set; }

    internal override object Key => (Hut, Output);
}
