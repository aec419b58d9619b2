/// <summary>Shows the health of something; each part may be left out.</summary>
public sealed class UIHealthBar : Component
{
    public Health? health;
    public ProgressBar? slider;
    public Label? healthNumber;
    public Label? maxHealthNumber;
    public Label? healthPercentage;

    public void SetHealth(Health health) => this.health = health; // TODO
}
