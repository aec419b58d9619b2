namespace Driftrow.Tests.Playthrough.Plans;

/// <summary>Starts anew on the next raft, once there is nothing left to buy on this one.</summary>
internal sealed class SailOn(Newcomer player) : Plan(player)
{
    private int raft = 1;
    private bool isAtEnd;

    public override bool Try()
    {
        if (isAtEnd || !Eyes.IsRaftComplete || !Hands.Click("map")) return false;
        Hands.Wait(1);
        isAtEnd = !Hands.Click("New Horizons");
        Hands.Wait(1);
        isAtEnd |= !Hands.Click("Start fresh");
        Hands.Wait(2);
        if (isAtEnd) return true;
        Diary.Turn($"raft {++raft}");
        Catalogue.Forget();
        return true;
    }
}
