namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Moves on to the next raft once this one is complete or has reached the tile limit.</summary>
internal sealed class Prestige(ScriptedPlayer player) : Plan(player)
{
    public override bool TryRun()
    {
        if (!IsDoneWithRaft || Perception.IsOnLastRaft || !Controls.Click("map"))
            return false;
        Controls.Wait(1);
        if (!Controls.Click("New Horizons"))
            return true;
        Controls.Wait(1);
        if (!Controls.Click("Start fresh"))
            return true;
        Log.StartSection($"raft {PrestigeManager.prestigeAmount + 1}");
        Shops.Clear();
        Prices.Clear();
        Controls.Wait(2);
        return true;
    }
}
