/// <summary>Bites a tile until it is driven away.</summary>
public sealed class Shark : Component
{
    public SceneObject deathParticle = null!;
    public Transform hitPoint = null!;
    public Sprite? locationMarkerIcon;
    public Color locationMarkerColor;

    /// <summary>The tutorial's shark never breaks the tile.</summary>
    public bool isOnboarding;

    public float timeToBreakSegment = 15;
    public Health health = null!;
    public BaseWorldSegment? target;
    public bool isBeingAttacked;

    public Shark Setup(BaseWorldSegment target) => this; // TODO

    public void Begin(BaseCharacter character) => isBeingAttacked = true;

    public void End(BaseCharacter character) => isBeingAttacked = false;

    public void TakeDamage(BaseCharacter character) { } // TODO

    public void OnDeath() { } // TODO
}
