using System.Collections;

/// <summary>A pickup that offers a minute of double harvest when the player steps on it.</summary>
public sealed class GoldenTool : Component
{
    private const float BoostTime = 60;

    /// <summary>Seconds of game time after which an untouched tool vanishes.</summary>
    private const float LifetimeSeconds = 30;

    /// <summary>How strongly the gold colour is blended over the tool's own.</summary>
    private const float GoldBlend = 0.8f;

    private const float LiftHeight = 3;
    private const float LiftTime = 0.5f;

    /// <summary>The display pose of each tool, matched by a substring of its name. Null values are left unchanged.</summary>
    private static readonly (string Name, Vector3? Position, Vector3 Angles, float? Scale)[] displayPoses =
    [
        ("Net", new(0.503f, -1.449f, 0), new(0, 0, 60), 1.5f),
        ("Scythe", new(0.8f, -0.8f, 0), new(0, 0, 75), 1.5f),
        ("Axe", null, new(0, 90, 0), null),
    ];

    public SceneObject mountPoint = null!;
    public TriggerCustomAction action = null!;
    public Color goldColor;

    [SetAtRuntime]
    public ProductionBuilding building = null!;

    private Routine? expiryRoutine;

    private string BoostId => $"harvest_{building.resourceType}";

    /// <summary>Builds an enlarged golden copy of a tool.</summary>
    /// <param name="model">The tool that the player uses for this producer.</param>
    /// <param name="building">The producer whose resource is doubled.</param>
    public void Init(SceneObject model, ProductionBuilding building)
    {
        this.building = building;
        var tool = new SceneObject(model.Name, mountPoint.Transform) { Transform = { LocalScale = model.Transform.LocalScale * 3 } };
        foreach (var (name, position, angles, scale) in displayPoses)
        {
            if (!model.Name.Contains(name))
                continue;
            tool.Transform.LocalPosition = position ?? tool.Transform.LocalPosition;
            tool.Transform.LocalAngles = angles;
            if (scale is { } size)
                tool.Transform.LocalScale = new Vector3(size);
        }

        var gold = new Material { BlendColor = goldColor };
        gold.SetFloat(Material.Blend, GoldBlend);
        foreach (var part in model.GetAllInChildren<MeshRenderer>(includeInactive: true))
        {
            tool.Add<MeshRenderer>(r =>
            {
                r.Mesh = part.Mesh;
                r.Material = gold;
            });
        }

        Center(tool.Transform);
    }

    public void DestroyThis() => Scenes.Destroy(Object);

    protected override void OnStarted()
    {
        PrestigeManager.onPrestige.Add(DestroyThis);
        action.actionEnter.Add(Offer);
        expiryRoutine = StartRoutine(DestroyAfterLifetime());
    }

    protected override void OnDestroyed()
    {
        PrestigeManager.onPrestige.Remove(DestroyThis);
        GoldenToolSpawner.spawnedTools.RemoveAll(entry => entry.tool == this);
    }

    /// <summary>Offsets the tool so that it rotates around the centre of its bounds.</summary>
    private void Center(Transform tool)
    {
        if (tool.Get<MeshRenderer>() is not { } renderer || mountPoint.Transform.Parent is not { } pivot)
            return;
        mountPoint.Transform.LocalPosition -= pivot.InverseTransformPoint(tool.TransformPoint(renderer.LocalBounds.Center));
    }

    private IEnumerator DestroyAfterLifetime()
    {
        yield return Wait.Seconds(LifetimeSeconds);
        DestroyThis();
    }

    private void Offer()
    {
        if (GameManager.isUIActive || UIGoldenToolScreen.instance is not { isVisible: false } screen)
            return;
        // Another boost may have begun since the tool appeared.
        if (TimedUpgradeManager.Get(BoostId) is { IsWorthAVideo: false })
        {
            DestroyThis();
            return;
        }

        StopRoutine(expiryRoutine);
        SimpleAnimation.AnimatePosition(LiftTime, Transform, Transform.Position + new Vector3(0, LiftHeight, 0));
        var name = ResourceManager.GetData(building.resourceType)?.name;
        screen.Show(Transform, "Golden Harvest", $"x2 {name} Harvesting", "1 minute", Collect, DestroyThis);
    }

    private void Collect()
    {
        TimedUpgradeManager.instance?.Add(BoostId, BoostTime, permanent: false);
        FXManager.MakeConfetti(Transform.Position);
        DestroyThis();
    }
}
