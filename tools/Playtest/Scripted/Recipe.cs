namespace Driftrow.Playtest.Scripted;

/// <summary>A crafting recipe: <paramref name="Amount"/> units of the input make one unit of the output.</summary>
internal sealed record Recipe(string Input, double Amount, string Output);
