using Driftrow.Content.Models.Animals;

/// <summary>Plays a character's animations by type and shows the matching tool in its hand.</summary>
public sealed class CharacterAnimation : Component, IAnimationListener
{
    /// <summary>At or below this speed, a character counts as standing still.</summary>
    private const float StandingSpeed = 0.1f;

    public List<Data> data = [];

    /// <summary>Whether to play the idle state when standing, instead of setting the animator's "Speed" parameter.</summary>
    public bool useIdleAnimation;

    /// <summary>The action that the character returns to when it stands.</summary>
    public Data? currentAnimData;

    public readonly EventList onAnimationHit = new();

    private Animator anim = null!;
    private SceneObject? currentRightHandObject;

    /// <summary>Whether an uninterruptible hit animation is playing.</summary>
    private bool forcePlaying;

    /// <summary>The action requested during the hit animation, to be played after it.</summary>
    private Data? next;

    public enum Type
    {
        IDLE = 0,
        MOVING = 1,
        HARVEST_TREE = 2,
        HARVEST_NET = 3,
        ATTACK_ENEMY = 4,
        REPAIR = 5,
        HARVEST_CROP = 6,
        DEPOSIT_RESOURCE = 7,
        COLLECT_RESOURCE = 8,
        TREE_SHAKE = 9,
        BOUNCE = 10,
        FISHING = 11,
        DIVING = 12,
        NET_THROW = 13,
    }

    /// <param name="type">The animation to play.</param>
    /// <param name="isBase">Whether the character returns to it whenever it stands.</param>
    public void SetAnimation(Type type, bool isBase)
    {
        if (Find(type) is not { } entry)
            return;
        if (forcePlaying)
        {
            if (isBase)
                next = entry;
            return;
        }

        if (isBase)
            currentAnimData = entry;
        Play(entry, entry.speed);
        EquipTools(entry);
    }

    public void SetAnimationSpeed(Type type, float speed)
    {
        if (Find(type) is { } entry)
            entry.speed = speed;
    }

    /// <summary>Called every frame by the code that moves the character; 1 is full speed.</summary>
    public void SetMovementSpeed(float speed)
    {
        if (!useIdleAnimation)
            anim.SetFloat("Speed", speed);
        if (forcePlaying)
            return;
        if (speed > StandingSpeed)
            SetAnimation(Type.MOVING, isBase: false);
        else if (currentAnimData != null)
            SetAnimation(currentAnimData.type, isBase: true);
        else
            SetAnimation(useIdleAnimation ? Type.IDLE : Type.MOVING, isBase: false);
    }

    /// <summary>Cancels the current action's animation.</summary>
    public void CancelAnimation()
    {
        EngineLog.Detail("Cancel Animation");
        if (currentAnimData != null)
            currentAnimData.overrideEquip = null;
        currentAnimData = null;
        next = null;
        SetAnimation(Type.MOVING, isBase: false);
    }

    /// <summary>Plays one hit animation that other animations can't interrupt.</summary>
    public void ForcePlayHitAnimation(Type type, float speed, bool overrideCurrentForce)
    {
        if ((forcePlaying && !overrideCurrentForce) || Find(type) is not { } entry)
            return;
        EquipTools(entry);
        Play(entry, speed);
        forcePlaying = true;
    }

    /// <summary>Replaces the held tool for the current action, for example with a golden one.</summary>
    public void OverrideEquippedObject(SceneObject? item)
    {
        if (currentAnimData != null)
            currentAnimData.overrideEquip = item;
        Hold(item);
    }

    public void EquipTools(Data entry) => Hold(entry.overrideEquip.OrNull() ?? entry.rightHandEquip);

    /// <summary>Called by the clips at the moment of the hit.</summary>
    public void OnAnimationHit()
    {
        EngineLog.Detail("anim hit");
        onAnimationHit.Invoke();
    }

    /// <summary>Called by the clips at their end.</summary>
    public void OnAnimationFinished()
    {
        if (!forcePlaying)
            return;
        forcePlaying = false;
        SetAnimation(next?.type ?? Type.MOVING, isBase: true);
        next = null;
    }

    protected override void OnCreated() => anim = Get<Animator>()!;

    /// <summary>The animator restarts when it is re-enabled, so the hit animation's finish event would never arrive.</summary>
    protected override void OnDisabled() => forcePlaying = false;

    private Data? Find(Type type)
    {
        foreach (var entry in data)
        {
            if (entry.type == type)
                return entry;
        }

        return null;
    }

    private void Play(Data entry, float speed)
    {
        // At speed 0 the animation would never end.
        anim.Speed = speed > 0 ? speed : 1;
        if (anim.StateOf() != entry.sequenceName)
            anim.Play(entry.sequenceName);
    }

    private void Hold(SceneObject? tool)
    {
        if (currentRightHandObject != tool)
            currentRightHandObject.OrNull()?.SetActive(false);
        currentRightHandObject = tool;
        tool.OrNull()?.SetActive(true);
    }

    /// <summary>The animator state, tools and speed for one animation type.</summary>
    public sealed class Data
    {
        public Type type;

        /// <summary>Name of the animator state to play.</summary>
        public string sequenceName = "";

        public SceneObject? rightHandEquip;
        public SceneObject? rightHandEquipGolden;

        /// <summary>Replaces the tool for the current action.</summary>
        public SceneObject? overrideEquip;

        /// <summary>Playback speed; 0 or less means 1.</summary>
        public float speed = -1;
    }
}
