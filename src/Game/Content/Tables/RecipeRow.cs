namespace Driftrow.Content.Tables;

/// <summary>A row of recipes.csv: the input and output of one workshop recipe.</summary>
public sealed class RecipeRow : TableRow
{
    /// <summary>The number of baskets beside a workshop.</summary>
    internal const int MaxPerHut = 4;

    public string Hut { get; set; } = "";

    public int Amount { get; set; }

    public ResourceManager.Type Input { get; set; }

    public ResourceManager.Type Output { get; set; }

    internal override object Key => (Hut, Output);

    internal override IEnumerable<string> Problems
    {
        get
        {
            if (Amount < 1)
                yield return "the recipe takes no input";
            if (Input == ResourceManager.Type.COIN || Output == ResourceManager.Type.COIN)
                yield return "COIN can't be goods";
            if (Input == Output)
                yield return "the input and the output are the same";
        }
    }
}
