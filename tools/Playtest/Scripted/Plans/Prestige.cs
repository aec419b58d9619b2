namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Starts anew on the next raft, once there is nothing left to buy on this one.</summary>
internal sealed class Prestige(Newcomer player) : Plan(player)
{
    private int raft = 1;
    private bool isAtEnd;

    public override bool Try()
    {
        if (isAtEnd || !Perception.IsRaftComplete || !Controls.Click("map")) return false;
        Controls.Wait(1);
        isAtEnd = !Controls.Click("New Horizons");
        Controls.Wait(1);
        isAtEnd |= !Controls.Click("Start fresh");
        Controls.Wait(2);
        if (isAtEnd) return true;
        Diary.Turn($"raft {++raft}");
        Catalogue.Forget();
        return true;
    }
}
