/// <summary>Switches haptic pulses on and off.</summary>
public sealed class UIHapticsButton : Component
{
    public Image icon = null!;
    public Sprite hapticsOnIcon = null!;
    public Sprite hapticsOffIcon = null!;

    public void ToggleHaptics() { } // TODO
}
