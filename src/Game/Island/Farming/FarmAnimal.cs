/// <summary>Wanders about its pen and drops a product now and then.</summary>
public sealed class FarmAnimal : Component
{
    public BaseWorldSegment segment = null!;
    public Template productTemplate = null!;
    public float life = float.MaxValue;
    public float timer = float.MaxValue;
    public Action<SceneObject>? onSpawnProduct;

    /// <summary>A point on the pen's tile.</summary>
    public Vector3 randomPosition => segment.Transform.Position + new Vector3(Chance.Range(-1.5f, 1.5f), 0, Chance.Range(-1.5f, 1.5f));

    public FarmAnimal Setup(BaseWorldSegment segment, Template productTemplate, float life, Action<SceneObject>? onSpawnProduct) => this; // TODO

    public void StartProduce() => timer = life;

    public void WalkLoop() { } // TODO

    public void DestroyThis() { } // TODO
}
