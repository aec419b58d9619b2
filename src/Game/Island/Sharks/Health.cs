/// <summary>Health that can be lost and regained.</summary>
public sealed class Health : Component
{
    /// <summary>
    /// Raised only through TakeDamage, whenever a hit leaves health at zero; SetHealth(0) alone
    /// does not raise it.
    /// </summary>
    public readonly EventList onDeath = new();
    public readonly EventList onFullyHealed = new();
    public readonly EventList<float> onTakeDamage = new();
    public readonly EventList onValueChanged = new();
    public float health;
    public float maxHealth;

    /// <summary>The remaining health as a fraction from 0 to 1.</summary>
    public float dt => maxHealth > 0 ? health / maxHealth : 0;

    public bool isDead => health <= 0;

    /// <summary>Sets full health and adds the given handlers, keeping the existing ones.</summary>
    public Health Setup(float maxHealth, Action? onDeath = null, Action? onFullyHealed = null)
    {
        SetMaxHealth(maxHealth, alsoSetHP: true);
        if (onDeath != null)
            this.onDeath.Add(onDeath);
        if (onFullyHealed != null)
            this.onFullyHealed.Add(onFullyHealed);
        return this;
    }

    public void SetMaxHealth(float max, bool alsoSetHP)
    {
        maxHealth = max;
        if (alsoSetHP)
            health = max;
        onValueChanged.Invoke();
    }

    public void SetHealth(float amount)
    {
        // The clamp absorbs overshoot: at 95 of 100, healing 10 gives 100, and at 5, a hit of 10
        // gives 0.
        health = Math.Clamp(amount, 0, maxHealth);
        onValueChanged.Invoke();
    }

    public void Heal(float amount)
    {
        SetHealth(health + amount);
        // Exact float equality works here because the clamp returns maxHealth itself when the sum
        // overshoots.
        if (health == maxHealth)
            onFullyHealed.Invoke();
    }

    public void TakeDamage(float amount)
    {
        SetHealth(health - amount);
        // Handlers get the requested amount, not the health lost: a hit of 10 on 5 health reports
        // 10. Death comes last, after handlers have seen the new value.
        onTakeDamage.Invoke(amount);
        if (isDead)
            onDeath.Invoke();
    }
}
