using Type = CharacterAnimation.Type;

/// <summary>A hired animal that harvests one resource for a warehouse.</summary>
public sealed partial class Helper : BaseCharacter
{
    private const float WalkingSpeed = 3;
    private const float ModelScale = 0.5f;

    private static readonly PerHost<List<Helper>> all = new(static () => []);

    private static readonly (Type Type, string State)[] animationStates =
    [
        (Type.IDLE, "Idle A"),
        (Type.MOVING, "Walk"),
        (Type.HARVEST_TREE, "Munch/Peck"),
        (Type.HARVEST_NET, "Munch/Peck"),
        (Type.HARVEST_CROP, "Munch/Peck"),
        (Type.DEPOSIT_RESOURCE, "Munch/Peck"),
    ];

    public WalkAgent agent = null!;

    [SetAtRuntime]
    public WarehouseBuilding home = null!;

    [SetAtRuntime]
    public WarehouseBuilding.Collection collection = null!;

    /// <summary>Shown while the warehouse has no room for its load.</summary>
    public SceneObject? fullUIPrompt;

    public Job? currentJob;
    public float harvestSpeed = 0.8f;
    public bool debug = true;

    /// <summary>All hired helpers, in order of creation.</summary>
    public static List<Helper> helpers => all.Value;

    public override float GetHarvestSpeed(ResourceManager.Type resource) => harvestSpeed;

    public override bool CanHarvest(ResourceManager.Type resource) => collection.resource == resource;

    public void SetJob(Job job) => currentJob = job;

    protected override void OnCreated()
    {
        base.OnCreated();
        fullUIPrompt.OrNull()?.SetActive(false);
        speed = WalkingSpeed;
        helpers.Add(this);
        NavMeshManager.onRebuilt.Add(RestartJob);
    }

    protected override void OnStarted()
    {
        inventory = new Inventory($"helper-{collection.resource}");
        base.OnStarted();
        if (ResourceManager.GetData(collection.resource) is { } record)
            BuildAnimalModel(record);
        SetJob(new HarvestJob { owner = this });
        currentJob!.Begin();
    }

    protected override void OnFrame()
    {
        agent.Speed = speedModifier * speed;
        currentJob?.Update();
        animation.OrNull()?.SetMovementSpeed(agent.Velocity.Length() / agent.Speed);
    }

    protected override void OnDestroyed()
    {
        helpers.Remove(this);
        NavMeshManager.onRebuilt.Remove(RestartJob);
    }

    /// <summary>Replaces the placeholder model with the animal for the resource.</summary>
    private void BuildAnimalModel(ResourceManager.Data record)
    {
        var model = record.npcModel.Build(Transform);
        model.Transform.LocalScale = new Vector3(ModelScale);
        UpdateAnimation(
            model.Add<CharacterAnimation>(a =>
            {
                a.useIdleAnimation = true;
                a.data =
                [
                    .. animationStates.Select(static entry => new CharacterAnimation.Data
                    {
                        type = entry.Type,
                        sequenceName = entry.State,
                    }),
                ];
            })
        );
        Transform.Find("Model")?.Object.SetActive(false);
        characterID = record.ID;
    }

    private void RestartJob()
    {
        if (currentJob != null)
            currentJob.hasBegan = false;
    }

    private void Debug(string message)
    {
        if (debug)
            EngineLog.Detail(message);
    }
}
