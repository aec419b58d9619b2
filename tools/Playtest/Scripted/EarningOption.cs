namespace Driftrow.Playtest.Scripted;

/// <summary>An action that earns goods or money, with its estimated value and duration.</summary>
/// <param name="Name">The name in the progress log.</param>
/// <param name="Value">Estimated value in coins.</param>
/// <param name="Seconds">Estimated duration, including the walk.</param>
/// <param name="Cell">The <see cref="WalkMap"/> cell to walk to.</param>
/// <param name="OnArrival">The action to run on arrival.</param>
internal sealed record EarningOption(string Name, double Value, double Seconds, int Cell, Action OnArrival);
