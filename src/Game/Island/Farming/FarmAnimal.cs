/// <summary>An animal that wanders around its pen and drops products.</summary>
public sealed class FarmAnimal : Component
{
    private const float MaxIdleTime = 4;
    private const float WalkTime = 1;
    private const float GrowTime = 0.5f;

    /// <summary>The minimum distance between a dropped product and obstacles in the pen.</summary>
    private const float ObstacleClearance = 0.25f;

    private static readonly int obstacleMask = Layers.Mask("Default");

    public BaseWorldSegment segment = null!;
    public Template productTemplate = null!;

    /// <summary>Seconds from <see cref="StartProduce"/> until the product is dropped.</summary>
    public float life = float.MaxValue;

    public float timer = float.MaxValue;
    public Action<SceneObject>? onSpawnProduct;

    /// <summary>The maximum distance from the tile centre on each axis.</summary>
    public float roamDistance = 1.5f;

    private SimpleAnimation? anim;

    public bool isProducing => timer != float.MaxValue;

    /// <summary>A random position on the pen's tile.</summary>
    public Vector3 randomPosition =>
        segment.Transform.Position + new Vector3(Chance.Range(-roamDistance, roamDistance), 0, Chance.Range(-roamDistance, roamDistance));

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
            Chance.Range(0, MaxIdleTime),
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
        GameUtil.PositionObjectOnFloor(product, GetReachablePosition(Transform.Position));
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
    private Vector3 GetReachablePosition(Vector3 position)
    {
        var center = segment.Transform.Position with { Y = position.Y };
        var offset = position - center;
        if (offset.Length() < ObstacleClearance)
            return position;
        var direction = Vector3.Normalize(offset);
        var ray = new Ray(center + (Vector3.UnitY * ObstacleClearance), direction);
        return PhysicsRay.First(ray, offset.Length(), out var hit, obstacleMask)
            ? center + (direction * (hit.Distance - ObstacleClearance))
            : position;
    }
}
