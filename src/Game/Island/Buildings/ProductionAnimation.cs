/// <summary>Shows on a model how full a producer is.</summary>
public sealed class ProductionAnimation : Component
{
    /// <summary>Tolerance that keeps floating-point error in fractions such as 0.9 from adding or dropping a part.</summary>
    private const float Epsilon = 1e-4f;

    public AnimationType animationType = AnimationType.SCALE_MODEL;

    /// <summary>
    /// SetDelta uses it without a null check in the APPEAR_WHEN_COMPLETE and SCALE_MODEL modes, so
    /// it must be set before the first call, for example through SetModelAsSelf.
    /// </summary>
    [SetAtRuntime]
    public Transform model = null!;

    /// <summary>The parts that appear or vanish one by one.</summary>
    public List<SceneObject> addModels = [];

    public Animator? animator;
    public string animationBuildSequenceName = "";
    /// <summary>
    /// When this is empty, a full producer holds the build sequence at position 1 instead.
    /// </summary>
    public string animationFinishedSequenceName = "";

    public enum AnimationType
    {
        APPEAR_WHEN_COMPLETE = 0,
        SCALE_MODEL = 1,
        PLAY_ANIMATION = 2,
        ADD_MODELS = 3,
        REMOVE_MODELS = 4,
        /// <summary>
        /// Hides parts in the same order as REMOVE_MODELS, but also spawns a pickup for a part
        /// whose visibility changes.
        /// </summary>
        CREATE_PICKUP = 5,
    }

    /// <param name="dt">The fill level, from 0 to 1.</param>
    /// <param name="resource">The resource that spawned pickups contain; only <see cref="AnimationType.CREATE_PICKUP"/> reads it.</param>
    public void SetDelta(float dt, ResourceManager.Type resource)
    {
        var count = addModels.Count;
        switch (animationType)
        {
            case AnimationType.APPEAR_WHEN_COMPLETE:
                // The exact comparison works because equal unit counts divide to exactly 1.
                model.Object.SetActive(dt == 1);
                break;
            case AnimationType.SCALE_MODEL:
                model.LocalScale = new Vector3(dt);
                break;
            case AnimationType.PLAY_ANIMATION:
                ShowAnimationAt(dt);
                break;
            case AnimationType.ADD_MODELS:
                // Rounds down, so a part appears only once its whole share is reached: 5 parts at
                // 0.5 give 2.5, and 2 are shown.
                var shown = (int)MathF.Floor((count * dt) + Epsilon);
                for (var i = 0; i < count; i++)
                    addModels[i].SetActive(i < shown);
                break;
            case AnimationType.REMOVE_MODELS or AnimationType.CREATE_PICKUP:
                // Rounds up, so a part goes as soon as its share is touched: 5 parts at 0.5 hide
                // the first 3. At 0.9 with 10 parts, float error gives slightly more than 1, and
                // Epsilon keeps that from hiding 2.
                HideFirst((int)MathF.Ceiling(((1 - dt) * count) - Epsilon), resource);
                break;
        }
    }

    public void SetModelAsSelf() => model = Transform;

    protected override void OnCreated() => animator ??= Get<Animator>();

    private void ShowAnimationAt(float dt)
    {
        if (animator == null)
            return;
        var isFinished = dt == 1 && animationFinishedSequenceName != "";
        // Speed 0 freezes the build sequence, so the fill level alone sets its pose. Only the
        // finished sequence runs by itself.
        animator.Speed = isFinished ? 1 : 0;
        if (isFinished)
            animator.Play(animationFinishedSequenceName);
        else
            animator.Play(animationBuildSequenceName, dt);
    }

    private void HideFirst(int hidden, ResourceManager.Type resource)
    {
        for (var i = 0; i < addModels.Count; i++)
        {
            var part = addModels[i];
            // Must be read before SetActive overwrites the old state. The comparison with hidden
            // binds first, so this asks whether the visibility differs from the wanted one.
            var isChanged = part.ActiveSelf != i >= hidden;
            part.SetActive(i >= hidden);
            if (isChanged && animationType == AnimationType.CREATE_PICKUP)
                SpawnPickup(part, resource);
        }
    }

    /// <summary>Spawns a copy of a part as a pickup and throws it in a random direction.</summary>
    private void SpawnPickup(SceneObject part, ResourceManager.Type resource)
    {
        // The part may just have been deactivated, so inactive children must be searched too.
        if (part.GetInChildren<MeshRenderer>(includeInactive: true) is not { } renderer)
            return;
        var pickup = new SceneObject(part.Name) { Layer = Layers.Of("Collectable") };
        pickup.Transform.Position = renderer.Transform.Position;
        pickup.Transform.Rotation = renderer.Transform.Rotation;
        pickup.Transform.LocalScale = renderer.Transform.Scale;
        pickup.Add<MeshRenderer>(r =>
        {
            r.Mesh = renderer.Mesh;
            r.Materials = [.. renderer.Materials.Select(static m => m.Copy())];
        });
        pickup.Add<FreeBody>().Push(Chance.InsideUnitSphere());
        pickup.Add<ResourcePickup>(p =>
        {
            p.resource = resource;
            p.totalItems = addModels.Count;
        });
    }
}
