/// <summary>A controller that does nothing: a game bound to it runs until something else ends it.</summary>
public sealed class SharkAttackMinigame : RaftMinigameController
{
    public override void StartMinigame() { }
}
