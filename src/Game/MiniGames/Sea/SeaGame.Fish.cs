// Spawning and catching. Positions are local to fishParent, whose z axis points to the right of the screen.
public abstract partial class SeaGame
{
    private const int CatchableSlots = 150;
    private const int BackgroundSlots = 15;
    private const int FirstDepth = 10;
    private const int BackgroundSpacing = 10;
    private const float CatchableScale = 0.5f;
    private const float FishRadius = 0.8f;
    private const float GatherTime = 0.2f;
    private const int CatchSounds = 3;

    /// <summary>Everything that was spawned for the running game.</summary>
    public readonly List<SceneObject> fishObjects = [];

    /// <summary>The caught fish, in the order in which they were caught.</summary>
    public readonly List<CollectableFishObject> caughtFish = [];

    /// <summary>The bubble effects spawned by catches in the running game.</summary>
    public readonly List<SceneObject> bubbleParticles = [];

    public Template bubblePickupParticles = null!;
    public Transform fishParent = null!;
    public List<CollectableFish> collectableFish = [];
    public List<CollectableFish> backgroundFish = [];
    public List<Template> backgroundObjects = [];

    protected abstract Lane CatchableLane { get; }

    protected abstract Lane BackgroundLane { get; }

    /// <summary>Whether every kind that is not special may spawn at every depth.</summary>
    protected abstract bool IgnoresSpawnRestrictions { get; }

    /// <summary>The spear or the hook, to which caught fish are attached.</summary>
    protected abstract SceneObject Tool { get; }

    public void GenerateCollectableFish()
    {
        var kinds = collectableFish.FindAll(kind => !kind.isSpecialCollectable && (IgnoresSpawnRestrictions || kind.IsUnlocked));
        for (var depth = FirstDepth; depth < FirstDepth + CatchableSlots; depth++)
        {
            if ((IgnoresSpawnRestrictions ? kinds : KindsAtDepth(depth, kinds)) is not { Count: > 0 } candidates)
                continue;
            var fish = Spawn(Chance.Pick(candidates), CatchableLane, depth, pitch: Chance.Range(-30, 30));
            fish.Transform.LocalScale = new Vector3(CatchableScale);
            fish.Object.Add<CircleCollider>(static c => c.Radius = FishRadius);
            fish.GetInChildren<Collider>()!.IsTrigger = true;
            fish.onCollect.Add(OnCatchFish);
        }
    }

    public void GenerateBackgroundFish()
    {
        for (var slot = 0; slot < BackgroundSlots; slot++)
        {
            var depth = FirstDepth + (slot * BackgroundSpacing);
            if (KindsAtDepth(depth, backgroundFish) is { Count: > 0 } candidates)
                Spawn(Chance.Pick(candidates), BackgroundLane, depth, pitch: 0);
        }
    }

    /// <summary>Spawns background objects at increasing depths. Not called when a game starts.</summary>
    public void GenerateScenery()
    {
        for (var slot = 0; slot < BackgroundSlots; slot++)
        {
            var piece = Chance.Pick(backgroundObjects).Build(fishParent);
            piece.Transform.LocalPosition = new Vector3(Chance.Range(2, 3), -1 - (Chance.Range(8, 12) * slot) - 5, Chance.Range(-3, 3));
            piece.Transform.LocalScale = new Vector3(0.6f);
            fishObjects.Add(piece);
        }
    }

    public void OnCatchFish(CollectableFishObject fish)
    {
        if (CurrentPhase != CatchingPhase)
            return;
        bubbleParticles.Add(bubblePickupParticles.Build(null, effect => effect.Transform.Position = fish.Transform.Position));
        caughtFish.Add(fish);
        fish.Transform.SetParent(Tool.Transform);
        if (fish.GetInChildren<Animator>() is { } swimming)
            swimming.Enabled = false;
        SoundManager.PlayClip($"catch-{(caughtFish.Count % CatchSounds) + 1}");
        Gather(fish.Transform);
    }

    private static List<CollectableFish> KindsAtDepth(int depth, List<CollectableFish> kinds) =>
        kinds.FindAll(kind => kind.minimumSpawnDepth < depth);

    private CollectableFishObject Spawn(CollectableFish kind, Lane lane, int depth, float pitch)
    {
        var spawned = kind.fishTemplate.Build(fishParent);
        fishObjects.Add(spawned);
        spawned.Transform.LocalPosition = new Vector3(lane.X, -depth, Chance.Range(-lane.HalfWidth, lane.HalfWidth));
        spawned.Transform.LocalAngles = new Vector3(pitch, 180, 0);
        spawned.Layer = Layers.Of("Fish");

        var fish = spawned.Add<CollectableFishObject>(f => f.collectableFish = kind);
        fish.StartSwimming(-lane.HalfWidth, lane.HalfWidth, lane.Speed);
        return fish;
    }

    /// <summary>Animates a caught fish into the cluster at the tool's tip.</summary>
    private void Gather(Transform fish)
    {
        var from = fish.LocalPosition;
        var to = Tool.Get<Collider>()!.Center + (Chance.InsideUnitSphere() * 0.26f * MathF.Cbrt(caughtFish.Count));
        SimpleAnimation.AnimateLinear(
            GatherTime,
            progress =>
            {
                if (fish.IsAlive())
                    fish.LocalPosition = Vector3.Lerp(from, to, progress);
            }
        );
    }

    private void RemoveFish()
    {
        DestroyAll(fishObjects);
        caughtFish.Clear();
    }

    private void RemovePickupEffects() => DestroyAll(bubbleParticles);

    private static void DestroyAll(List<SceneObject> objects)
    {
        objects.ForEach(static item => Scenes.Destroy(item));
        objects.Clear();
    }

    /// <summary>A lane in which fish swim: its x offset towards the camera, its half-width along z, and the swimming speed.</summary>
    protected readonly record struct Lane(float X, float HalfWidth, float Speed);
}
