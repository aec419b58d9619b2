/// <summary>An area of the screen that tells when it is pressed.</summary>
public sealed class UITapToStart : Component
{
    public readonly EventList onTap = new();

    // TODO
}
