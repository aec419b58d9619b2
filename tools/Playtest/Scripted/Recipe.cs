namespace Driftrow.Playtest.Scripted;

/// <summary>So many units of one thing make one unit of another.</summary>
internal sealed record Recipe(string Input, double Amount, string Output);
