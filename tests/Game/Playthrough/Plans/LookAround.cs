namespace Driftrow.Tests.Playthrough.Plans;

/// <summary>There is nothing to do but wait, and to see whether there is a way out of here.</summary>
internal sealed class LookAround(Newcomer player) : Plan(player)
{
    public override bool Try()
    {
        Hands.Wait(1);
        Hands.StepAside();
        return true;
    }
}
