/// <summary>Forwards the needle's animation events to the power bar.</summary>
public sealed class UIPowerBarIndicator : Component
{
    public void SetSection(UIPowerBarCircle.Sections section) => UIPowerBarCircle.instance?.SetSection(section);
}
