/*
 * Keeps a bar and labels in step with one Health by subscribing Refresh to its change and death
 * events. A health assigned in the scene is connected when the component starts, and another can
 * be set later; both ways go through SetHealth, which also draws the first state. The
 * subscriptions end when the health is replaced or the component is destroyed.
 */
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
        // Must come before the assignment, because it works on the field; otherwise the old health
        // would go on calling Refresh.
        Unsubscribe();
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

    protected override void OnDestroyed() => Unsubscribe();

    private static string FormatWhole(float value) => value.ToString("n0", CultureInfo.InvariantCulture);

    private void Unsubscribe()
    {
        health?.onValueChanged.Remove(Refresh);
        health?.onDeath.Remove(Refresh);
    }

    private void Refresh()
    {
        // Refresh runs only once SetHealth has set the field. A value of 1.2 is cut to 1 and shown
        // as 100%, while the number labels stay unclamped.
        var fraction = Math.Clamp(health!.dt, 0, 1);
        if (slider != null)
            slider.Value = fraction;
        if (healthNumber != null)
            healthNumber.Text = FormatWhole(health.health);
        if (maxHealthNumber != null)
            maxHealthNumber.Text = FormatWhole(health.maxHealth);
        if (healthPercentage != null)
            healthPercentage.Text = $"{MathF.Round(fraction * 100)}%";
    }
}
