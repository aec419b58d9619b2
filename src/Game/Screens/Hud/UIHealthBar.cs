using System.Globalization;

/// <summary>Displays a <see cref="Health"/>; each bar and label is optional.</summary>
public sealed class UIHealthBar : Component
{
    /// <summary>The health to display; set by the scene or by <see cref="SetHealth"/>.</summary>
    public Health? health;

    public ProgressBar? slider;
    public Label? healthNumber;
    public Label? maxHealthNumber;
    public Label? healthPercentage;

    public void SetHealth(Health health)
    {
        Leave();
        this.health = health;
        health.onValueChanged.Add(Refresh);
        health.onDeath.Add(Refresh);
        Refresh();
    }

    protected override void OnStarted()
    {
        if (health != null)
            SetHealth(health);
    }

    protected override void OnDestroyed() => Leave();

    private static string Whole(float value) => value.ToString("n0", CultureInfo.InvariantCulture);

    private void Leave()
    {
        health?.onValueChanged.Remove(Refresh);
        health?.onDeath.Remove(Refresh);
    }

    private void Refresh()
    {
        var share = Math.Clamp(health!.dt, 0, 1);
        if (slider != null)
            slider.Value = share;
        if (healthNumber != null)
            healthNumber.Text = Whole(health.health);
        if (maxHealthNumber != null)
            maxHealthNumber.Text = Whole(health.maxHealth);
        if (healthPercentage != null)
            healthPercentage.Text = $"{MathF.Round(share * 100)}%";
    }
}
