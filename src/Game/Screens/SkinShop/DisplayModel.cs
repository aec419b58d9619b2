/// <summary>A character on the stage of the shop.</summary>
public sealed class DisplayModel : Component
{
    public void PlayAnim() { } // TODO

    public void StopAnims() { } // TODO
}
