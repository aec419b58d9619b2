namespace Driftrow.Tests.Playthrough;

/// <summary>A row of a menu.</summary>
/// <param name="Resource">What it is about.</param>
internal sealed record Ware(WareKind Kind, string Resource, double Price)
{
    /// <summary>What a unit sells for.</summary>
    public double Worth { get; init; }

    /// <summary>What the next level adds to that.</summary>
    public double Gain { get; init; }

    public Recipe? Recipe { get; init; }

    public override string ToString() => $"{Kind} {Resource} {Currency.Format(Price)}";
}

internal enum WareKind
{
    Helper,
    Recipe,

    /// <summary>A better sale price.</summary>
    Price,

    /// <summary>A faster helper or workshop.</summary>
    Improvement,
}

/// <summary>So many units of one thing make one unit of another.</summary>
internal sealed record Recipe(string Input, double Amount, string Output);
