/// <summary>Switches haptic pulses on and off.</summary>
public sealed class UIHapticsButton : Component
{
    private const string Key = "haptics_enabled";

    public Image icon = null!;
    public Sprite hapticsOnIcon = null!;
    public Sprite hapticsOffIcon = null!;

    public bool hapticsOn => Preferences.GetInt(Key, 1) == 1;

    public void ToggleHaptics()
    {
        Preferences.SetInt(Key, hapticsOn ? 0 : 1);
        SetIcon();
    }

    protected override void OnEnabled() => SetIcon();

    // Another button may have changed the setting.
    protected override void OnFrame() => SetIcon();

    private void SetIcon() => icon.Sprite = hapticsOn ? hapticsOnIcon : hapticsOffIcon;
}
