/// <summary>A small companion that walks after the player.</summary>
public sealed class Follower : Component
{
    public void ManualFollow() { } // TODO
}
