namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Moves on to the next raft once this one is complete or has reached the tile limit.</summary>
internal sealed class Prestige(Newcomer player) : Plan(player)
{
    public override bool Try()
    {
        if (!IsDoneWithRaft || Perception.IsOnLastRaft || !Controls.Click("map"))
            return false;
        Controls.Wait(1);
        if (!Controls.Click("New Horizons"))
            return true;
        Controls.Wait(1);
        if (!Controls.Click("Start fresh"))
            return true;
        Diary.Turn($"raft {PrestigeManager.prestigeAmount + 1}");
        Catalogue.Forget();
        Prices.Forget();
        Controls.Wait(2);
        return true;
    }
}
