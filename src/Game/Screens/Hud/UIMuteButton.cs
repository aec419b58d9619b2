/// <summary>Switches all sound on and off.</summary>
public sealed class UIMuteButton : Component
{
    public Image icon = null!;
    public Sprite soundOnIcon = null!;
    public Sprite soundOffIcon = null!;

    public void ToggleSound() { } // TODO

    /// <summary>Applies the stored choice.</summary>
    public void CheckSound() { } // TODO
}
