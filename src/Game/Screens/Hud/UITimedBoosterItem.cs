/// <summary>A running boost on the HUD.</summary>
public sealed class UITimedBoosterItem : Component
{
    public Image icon = null!;
    public Label time = null!;
    public Label affect = null!;

    [SetAtRuntime]
    public TimedUpgrade upgrade = null!;

    /// <summary>
    /// Call it once per row: it subscribes to the new upgrade without leaving an earlier one.
    /// </summary>
    public void Init(TimedUpgrade upgrade)
    {
        this.upgrade = upgrade;
        icon.Sprite = upgrade.icon;
        affect.Text = upgrade.affectDescription;
        upgrade.onValueChanged.Add(ShowTime);
        ShowTime();
    }

    /// <summary>
    /// The row may be destroyed before Init has set an upgrade.
    /// </summary>
    protected override void OnDestroyed() => upgrade?.onValueChanged.Remove(ShowTime);

    /// <summary>
    /// A permanent boost has no time to count down, so its label stays empty.
    /// </summary>
    private void ShowTime() => time.Text = upgrade.isPermament ? "" : upgrade.GetTimeLeftString();
}
