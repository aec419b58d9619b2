/// <summary>Sends a shark to the edge of the raft from time to time.</summary>
public sealed class SharkAttackManager : Component
{
    public Template sharkTemplate = null!;
    public float maximumSpawnDistance = 24;
    public bool canSpawn;
    public SceneObject? shark;

    public static SharkAttackManager? instance => SceneSingle<SharkAttackManager>.Current;

    public bool isAttacking => shark.IsAlive();

    public void MakeSharkAttack() { } // TODO

    public void SetSpawner(bool active) => canSpawn = active;

    protected override void OnCreated() => SceneSingle<SharkAttackManager>.Current = this;
}
