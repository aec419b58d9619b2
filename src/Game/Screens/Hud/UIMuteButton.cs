/// <summary>Switches all sound on and off.</summary>
public sealed class UIMuteButton : Component
{
    private const string Key = "sound_enabled";

    public Image icon = null!;
    public Sprite soundOnIcon = null!;
    public Sprite soundOffIcon = null!;

    public bool soundOn => Preferences.GetInt(Key, 1) == 1;

    public void ToggleSound()
    {
        Preferences.SetInt(Key, soundOn ? 0 : 1);
        CheckSound();
    }

    /// <summary>Applies the saved sound setting.</summary>
    public void CheckSound()
    {
        SoundManager.ToggleSound(soundOn);
        SetIcon();
    }

    protected override void OnStarted() => CheckSound();

    // Another button may have changed the setting.
    protected override void OnFrame() => SetIcon();

    private void SetIcon() => icon.Sprite = soundOn ? soundOnIcon : soundOffIcon;
}
