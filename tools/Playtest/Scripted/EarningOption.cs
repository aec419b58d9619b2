namespace Driftrow.Playtest.Scripted;

/// <summary>An action that earns goods or money, with its estimated value and duration.</summary>
/// <param name="Name">The name in the progress log.</param>
/// <param name="Worth">Estimated value in coins.</param>
/// <param name="Time">Estimated duration, including the walk.</param>
/// <param name="Spot">The <see cref="WalkMap"/> cell to walk to.</param>
/// <param name="Act">The action to run on arrival.</param>
internal sealed record EarningOption(string Name, double Worth, double Time, int Spot, Action Act);
