namespace Driftrow.Tests.Playthrough.Plans;

/// <summary>There is nothing to do but wait.</summary>
internal sealed class LookAround(Newcomer player) : Plan(player)
{
    public override bool Try()
    {
        Hands.Wait(1);
        return true;
    }
}
