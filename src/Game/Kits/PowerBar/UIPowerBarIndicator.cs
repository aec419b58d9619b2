/// <summary>On the needle: passes the events of its animation on to the power bar.</summary>
public sealed class UIPowerBarIndicator : Component
{
    public void SetSection(UIPowerBarCircle.Sections section) => UIPowerBarCircle.instance?.SetSection(section);
}
