namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>There is nothing to do but wait, and to see whether there is a way out of here.</summary>
internal sealed class Idle(Newcomer player) : Plan(player)
{
    public override bool Try()
    {
        Controls.Wait(1);
        Controls.StepAside();
        return true;
    }
}
