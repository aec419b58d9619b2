using Driftrow.Content.Models.Animals;

/// <summary>Plays a character's animations by what they mean, with the right tool in hand.</summary>
public sealed partial class CharacterAnimation : Component, IAnimationListener
{
    /// <summary>Up to this speed a character stands.</summary>
    private const float StandingSpeed = 0.1f;

    public List<Data> data = [];

    /// <summary>Stand in the idle state, instead of telling the animator the speed.</summary>
    public bool useIdleAnimation;

    /// <summary>The action that the character returns to when it stands.</summary>
    public Data? currentAnimData;

    public readonly EventList onAnimationHit = new();

    private Animator anim = null!;
    private SceneObject? currentRightHandObject;

    /// <summary>A single stroke is played, which nothing interrupts.</summary>
    private bool forcePlaying;

    /// <summary>The action that began during the stroke and follows it.</summary>
    private Data? next;

    /// <param name="type">What to play.</param>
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

    /// <summary>Called in every frame by what moves the character; 1 is its full speed.</summary>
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

    /// <summary>Leaves the present action.</summary>
    public void CancelAnimation()
    {
        EngineLog.Detail("Cancel Animation");
        if (currentAnimData != null)
            currentAnimData.overrideEquip = null;
        currentAnimData = null;
        next = null;
        SetAnimation(Type.MOVING, isBase: false);
    }

    /// <summary>Plays one stroke that nothing else interrupts.</summary>
    public void ForcePlayHitAnimation(Type type, float speed, bool overrideCurrentForce)
    {
        if ((forcePlaying && !overrideCurrentForce) || Find(type) is not { } entry)
            return;
        EquipTools(entry);
        // At speed 0 the stroke would never end.
        Play(entry, speed);
        forcePlaying = true;
    }

    /// <summary>Puts another tool in the hand for the present action, as a golden one.</summary>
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

    /// <summary>The animator begins anew when it is shown again, so the end of a stroke would never come.</summary>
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
}
