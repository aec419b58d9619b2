/// <summary>Plays a character's animations by what they mean, with the right tool in hand.</summary>
public sealed partial class CharacterAnimation : Component
{
    public List<Data> data = [];

    /// <summary>Stand in the idle state, instead of telling the animator the speed.</summary>
    public bool useIdleAnimation;

    /// <summary>The action that the character returns to when it stands.</summary>
    public Data? currentAnimData;

    public readonly EventList onAnimationHit = new();

    /// <param name="type">What to play.</param>
    /// <param name="isBase">Whether the character returns to it whenever it stands.</param>
    public void SetAnimation(Type type, bool isBase) { } // TODO

    public void SetAnimationSpeed(Type type, float speed) { } // TODO

    public void SetMovementSpeed(float speed) { } // TODO

    public void CancelAnimation() { } // TODO

    /// <summary>Plays one stroke that nothing else interrupts.</summary>
    public void ForcePlayHitAnimation(Type type, float speed, bool overrideCurrentForce) { } // TODO

    public void OverrideEquippedObject(SceneObject? item) { } // TODO

    public void EquipTools(Data entry) { } // TODO

    /// <summary>Called by the clips at the moment of the hit.</summary>
    public void OnAnimationHit() => onAnimationHit.Invoke();

    /// <summary>Called by the clips at their end.</summary>
    public void OnAnimationFinished() { } // TODO
}
