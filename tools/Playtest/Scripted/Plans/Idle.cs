namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>The fallback plan: waits, then steps aside in case the player is blocked.</summary>
internal sealed class Idle(ScriptedPlayer player) : Plan(player)
{
    public override bool TryRun()
    {
        Controls.Wait(1);
        Controls.StepAside();
        return true;
    }
}
