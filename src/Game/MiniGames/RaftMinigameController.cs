/// <summary>The base of the components that run a mini-game. The game begins when the manager activates its object tree.</summary>
public abstract class RaftMinigameController : Component
{
    public abstract void StartMinigame();

    protected override void OnEnabled() => StartMinigame();
}
