namespace Driftrow.Playtest.Scripted;

/// <summary>A row of a menu.</summary>
/// <param name="Resource">What it is about.</param>
internal sealed record MenuRow(MenuRowKind Kind, string Resource, double Price)
{
    /// <summary>What a unit sells for.</summary>
    public double Worth { get; init; }

    /// <summary>What the next level adds to that.</summary>
    public double Gain { get; init; }

    public Recipe? Recipe { get; init; }

    public override string ToString() => $"{Kind} {Resource} {Currency.Format(Price)}";
}
