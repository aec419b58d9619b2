using Type = CharacterAnimation.Type;

/// <summary>A hired animal that harvests one resource for a warehouse.</summary>
public sealed class Helper : BaseCharacter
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

    /// <summary>A helper's current task.</summary>
    public abstract class Job
    {
        public Helper? owner;

        /// <summary>Whether the job has started successfully.</summary>
        public bool hasBegan;

        private bool isRetrying;

        /// <summary>Starts or restarts the job.</summary>
        public abstract void Begin();

        /// <summary>Runs the job for one frame.</summary>
        public void Update()
        {
            if (isRetrying || owner == null)
                return;
            if (hasBegan)
                Work(owner);
            else
                Begin();
        }

        protected abstract void Work(Helper helper);

        /// <summary>Restarts the job after a real-time delay, unless the helper has another job by then.</summary>
        protected void Retry(float seconds) => Pause(seconds, Begin);

        /// <summary>
        /// Pauses the job for a real-time delay, then runs <paramref name="next"/> unless the helper has another job by then.
        /// </summary>
        protected void Pause(float seconds, Action next)
        {
            if (isRetrying || owner == null)
                return;
            isRetrying = true;
            owner.After(
                seconds,
                () =>
                {
                    isRetrying = false;
                    if (owner.currentJob == this)
                        next();
                }
            );
        }
    }

    /// <summary>
    /// Walks to the nearest producer with stock and harvests it. <see cref="Begin"/> picks the producer; then <see cref="ChooseNext"/> decides in
    /// every frame whether to carry on, to pick again or to return home.
    /// </summary>
    public sealed class HarvestJob : Job
    {
        /// <summary>Seconds of walking and harvesting after which the helper returns home, even if stock is left.</summary>
        private const float MaxHarvestSeconds = 15;

        /// <summary>Seconds of walking after which the helper picks its target again.</summary>
        private const float MaxWalkSeconds = 5;

        private const float RetryTime = 1;

        public ProductionBuilding? target;
        public Transform? targetHarvestPoint;

        /// <summary>Seconds spent walking and harvesting so far.</summary>
        public float idleTime;

        /// <summary>The number of harvest points that the helper failed to reach.</summary>
        private int unreachedPoints;

        private enum Next
        {
            CarryOn,
            PickTarget,
            GoHome,
        }

        public override void Begin()
        {
            if (owner is not { } helper)
            {
                EngineLog.Info("owner or this script is null");
                return;
            }

            hasBegan = false;
            var supported = helper.actions!.supportedActions;
            var position = helper.Transform.Position;
            if (!supported.Contains(CharacterActions.Action.HARVEST))
                supported.Add(CharacterActions.Action.HARVEST);
            target = ProductionBuilding.FindNearest(position, helper.collection.resource, mustBeHarvestable: true, ignoreUser: helper);
            hasBegan = target != null;
            targetHarvestPoint = target is { harvestPoints: { Count: > 0 } points }
                ? points[unreachedPoints % points.Count].OrNull()
                : null;
            if (target == null)
                Fail("can't find anything to harvest");
            else if (targetHarvestPoint == null)
                Fail("can't find a target point to harvest");
            else if (!helper.agent.SetDestination(targetHarvestPoint.Position))
                Fail("can't path to target point");
        }

        protected override void Work(Helper helper) => Continue(helper, ChooseNext(helper));

        private void Continue(Helper helper, Next next)
        {
            if (next == Next.PickTarget)
            {
                Begin();
            }
            else if (next == Next.GoHome)
            {
                helper.SetJob(new ReturnHomeJob { owner = helper });
                helper.currentJob!.Begin();
            }
        }

        private Next ChooseNext(Helper helper)
        {
            if (target.OrNull() is not { } producer)
            {
                helper.Debug("harvest fail");
                return Next.PickTarget;
            }

            if (!targetHarvestPoint.IsAlive())
            {
                helper.Debug("harvest fail");
                return AfterHarvestPoint(helper, producer);
            }

            if (producer.harvestPoints.Count > 0 && !producer.harvestPoints.Contains(targetHarvestPoint!))
            {
                helper.Debug("harvest next item");
                PauseAfterHarvestPoint(helper, producer);
                return Next.CarryOn;
            }

            return producer.action.HasUser(helper) ? Harvest(helper, producer) : Walk(helper);
        }

        /// <summary>A method of its own, because its lambda would otherwise allocate in every frame.</summary>
        private void PauseAfterHarvestPoint(Helper helper, ProductionBuilding producer)
        {
            hasBegan = false;
            Pause(0.5f / helper.harvestSpeed, () => Continue(helper, AfterHarvestPoint(helper, producer)));
        }

        /// <summary>Continues with the next crop or product, or returns home after the last one.</summary>
        private static Next AfterHarvestPoint(Helper helper, ProductionBuilding producer) =>
            producer.IsAlive() && !producer.action.isActive && helper.inventory!.totalItems > 0 ? Next.GoHome : Next.PickTarget;

        private Next Harvest(Helper helper, ProductionBuilding producer)
        {
            if (!producer.hasProduct)
                return helper.inventory!.totalItems > 0 ? Next.GoHome : Next.PickTarget;
            if (!producer.IsHarvesting(helper))
                return Next.PickTarget;
            idleTime += Clock.Delta;
            return idleTime > MaxHarvestSeconds ? Next.GoHome : Next.CarryOn;
        }

        private Next Walk(Helper helper)
        {
            idleTime += Clock.Delta;
            if (idleTime <= MaxWalkSeconds)
                return Next.CarryOn;
            idleTime = 0;
            if (!helper.agent.IsWalking)
                unreachedPoints++;
            return unreachedPoints > 0 && helper.inventory!.totalItems > 0 ? Next.GoHome : Next.PickTarget;
        }

        private void Fail(string reason)
        {
            owner!.Debug(reason);
            Retry(RetryTime);
        }
    }

    /// <summary>Carries the helper's load to the warehouse and waits there until all of it is deposited.</summary>
    public sealed class ReturnHomeJob : Job
    {
        private const float RetryTime = 2;

        /// <summary>Seconds of rest between two trips.</summary>
        private const float RestTime = 1;

        private bool isResting;

        public override void Begin()
        {
            hasBegan = false;
            if (owner is not { } helper)
            {
                EngineLog.Info("owner is null");
                return;
            }

            // Keeps the helper from harvesting producers that it passes.
            helper.actions!.supportedActions.Remove(CharacterActions.Action.HARVEST);
            hasBegan = true;
            if (helper.agent.SetDestination(helper.home.collectionPoint.Position))
                return;
            EngineLog.Info("Helper Pathed Home FAIL");
            Retry(RetryTime);
        }

        protected override void Work(Helper helper)
        {
            if (!helper.collection.depositAction.HasUser(helper))
                return;
            helper.agent.SetDestination(helper.Transform.Position);
            helper.fullUIPrompt.OrNull()?.SetActive(helper.collection.isInventoryFull(helper.collection.resource));
            if (!isResting && helper.inventory!.totalItems == 0)
                Rest(helper);
        }

        private void Rest(Helper helper)
        {
            isResting = true;
            helper.After(
                RestTime,
                () =>
                {
                    helper.SetJob(new HarvestJob { owner = helper });
                    helper.currentJob!.Begin();
                }
            );
        }
    }
}
