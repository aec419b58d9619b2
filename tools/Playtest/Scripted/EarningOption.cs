namespace Driftrow.Playtest.Scripted;

/// <summary>A way to earn something.</summary>
/// <param name="Name">For the diary.</param>
/// <param name="Worth">In coins.</param>
/// <param name="Time">Seconds with the way there.</param>
/// <param name="Spot">Where it is done.</param>
/// <param name="Act">What to do there.</param>
internal sealed record EarningOption(string Name, double Worth, double Time, int Spot, Action Act);
