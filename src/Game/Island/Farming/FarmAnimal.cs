/// <summary>Wanders about its pen and drops a product now and then.</summary>
public sealed class FarmAnimal : Component
{
    private const float LongestRest = 4;
    private const float WalkTime = 1;
    private const float GrowTime = 0.5f;

    /// <summary>How far a product keeps from what stands in the pen.</summary>
    private const float Aside = 0.25f;

    private static readonly int solids = Layers.Mask("Default");

    public BaseWorldSegment segment = null!;
    public Template productTemplate = null!;

    /// <summary>Seconds from a start to the product.</summary>
    public float life = float.MaxValue;

    public float timer = float.MaxValue;
    public Action<SceneObject>? onSpawnProduct;

    /// <summary>How far from the middle of the tile it goes.</summary>
    public float roam = 1.5f;

    private SimpleAnimation? anim;

    public bool isProducing => timer != float.MaxValue;

    /// <summary>A point on the pen's tile.</summary>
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

    /// <summary>Rests for a while, walks somewhere, and so on for good.</summary>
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
        // Its steps follow the way it goes, so that it stands when it rests.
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

    /// <summary>What is dropped in or behind a hen house rolls to its near side, where it can be picked up.</summary>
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
