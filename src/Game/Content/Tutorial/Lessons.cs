namespace Driftrow.Content.Tutorial;

/// <summary>Gives the tutorial its steps once the raft stands, since they point to things on it.</summary>
internal sealed class Lessons : Component
{
    protected override void OnCreated() => Get<FTUEManager>()!.onBoardingEvents = [.. Script.Write()];
}
