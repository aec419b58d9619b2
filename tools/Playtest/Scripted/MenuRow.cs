namespace Driftrow.Playtest.Scripted;

/// <summary>A purchase offered in a hut's menu.</summary>
/// <param name="Resource">The resource that the purchase applies to.</param>
internal sealed record MenuRow(MenuRowKind Kind, string Resource, double Price)
{
    /// <summary>The current sale price per unit.</summary>
    public double SalePrice { get; init; }

    /// <summary>The increase in sale price at the next level.</summary>
    public double SalePriceIncrease { get; init; }

    public Recipe? Recipe { get; init; }

    public override string ToString() => $"{Kind} {Resource} {Currency.Format(Price)}";
}
