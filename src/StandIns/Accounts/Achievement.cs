namespace Driftrow.StandIns.Accounts;

/// <summary>An achievement with the player's progress, from 0 to 100.</summary>
public sealed record Achievement(string Id, string Name, string Description, double Percent)
{
    public bool IsCompleted => Percent >= 100;
}
