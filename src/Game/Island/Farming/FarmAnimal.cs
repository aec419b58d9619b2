/// <summary>An animal that wanders around its pen and drops products.</summary>
public sealed class FarmAnimal : Component
{
    private const float LongestRest = 4;
    private const float WalkTime = 1;
    private const float GrowTime = 0.5f;

    /// <summary>The minimum distance between a dropped product and obstacles in the pen.</summary>
    private const float Aside = 0.25f;

    private static readonly int solids = Layers.Mask("Default");

    public BaseWorldSegment segment = null!;
    public Template productTemplate = null!;

    /// <summary>Seconds from <see cref="StartProduce"/> until the product is dropped.</summary>
    public float life = float.MaxValue;

    public float timer = float.MaxValue;
    public Action<SceneObject>? onSpawnProduct;

    /// <summary>The maximum distance from the tile centre on each axis.</summary>
    public float roam = 1.5f;

    private SimpleAnimation? anim;

    public bool isProducing => timer != float.MaxValue;

    /// <summary>A random position on the pen's tile.</summary>
    public Vector3 randomPosition => segment.Transform.Position + new Vector3(Chance.Range(-roam, roam), 0, Chance.Range(-roam, roam));

    public FarmAnimal Setup(BaseWorldSegment segment, Template productTemplate, float life, Action<SceneObject>? onSpawnProduct)
    {
        this.segment = segment;
        this.productTemplate = productTemplate;
        this.life = life;
        this.onSpawnProduct = onSpawnProduct;
        Transform.Position = randomPosition;
        Transform.LookAt(randomPosition);
        return this;
    }

    public void StartProduce() => timer = life;

    /// <summary>Waits a random time, walks to a random position, and repeats.</summary>
    public void WalkLoop() =>
        this.After(
            Chance.Range(0, LongestRest),
            () =>
            {
                var goal = randomPosition;
                Transform.LookAt(goal);
                anim = SimpleAnimation.AnimatePosition(WalkTime, Transform, goal, WalkLoop);
            }
        );

    public void DestroyThis() => Scenes.Destroy(Object);

    protected override void OnStarted()
    {
        // The walk cycle is driven by the distance moved, so it pauses while the animal is still.
        GetInChildren<Animator>()?.Play("Walk");
        WalkLoop();
        PrestigeManager.onPrestige.Add(DestroyThis);
    }

    protected override void OnFrame()
    {
        if (!isProducing)
            return;
        timer -= Clock.Delta;
        if (timer > 0)
            return;
        timer = float.MaxValue;
        Drop();
    }

    protected override void OnDestroyed()
    {
        PrestigeManager.onPrestige.Remove(DestroyThis);
        anim.OrNull()?.Stop();
    }

    private void Drop()
    {
        var product = productTemplate.Build(Transform.Parent);
        GameUtil.PositionObjectOnFloor(product, InReach(Transform.Position));
        var size = product.Transform.LocalScale;
        SimpleAnimation.AnimateLinear(
            GrowTime,
            progress =>
            {
                if (product.IsAlive())
                    product.Transform.LocalScale = size * progress;
            }
        );
        onSpawnProduct?.Invoke(product);
    }

    /// <summary>
    /// Moves a drop position that is inside or behind an obstacle, such as a hen house, to where the player can reach it.
    /// </summary>
    private Vector3 InReach(Vector3 place)
    {
        var middle = segment.Transform.Position with { Y = place.Y };
        var way = place - middle;
        if (way.Length() < Aside)
            return place;
        var direction = Vector3.Normalize(way);
        var eyes = new Ray(middle + (Vector3.UnitY * Aside), direction);
        return PhysicsRay.First(eyes, way.Length(), out var hit, solids) ? middle + (direction * (hit.Distance - Aside)) : place;
    }
}
