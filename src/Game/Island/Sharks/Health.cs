/// <summary>Health that can be lost and regained.</summary>
public sealed class Health : Component
{
    public readonly EventList onDeath = new();
    public readonly EventList onFullyHealed = new();
    public readonly EventList<float> onTakeDamage = new();
    public readonly EventList onValueChanged = new();
    public float health;
    public float maxHealth;

    public float dt => health / maxHealth;

    public bool isDead => health <= 0;

    public Health Setup(float maxHealth, Action? onDeath = null, Action? onFullyHealed = null) => this; // TODO

    public void SetMaxHealth(float max, bool alsoSetHP) { } // TODO

    public void SetHealth(float amount) { } // TODO

    public void Heal(float amount) { } // TODO

    public void TakeDamage(float amount) { } // TODO
}
