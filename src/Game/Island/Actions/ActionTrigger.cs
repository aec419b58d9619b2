/// <summary>Turns the presence of a character into an action, such as harvesting or selling.</summary>
public sealed class ActionTrigger : Component
{
    /// <summary>May this character use the trigger at all?</summary>
    public Func<BaseCharacter, bool> onAllowUse = static _ => true;

    /// <summary>May this character begin now?</summary>
    public Func<BaseCharacter, bool> onAllowBegin = static _ => true;

    public Action<BaseCharacter> onBegin = static _ => { };
    public Action<BaseCharacter> onEnd = static _ => { };
    public Action<BaseCharacter>? onAnimationHit = static _ => { };
    public Func<BaseCharacter, float>? onGetHitAnimationSpeed = static _ => 1;
    public CharacterActions.Action action;
    public CharacterAnimation.Type animation;
    public bool useable = true;
    public bool allowMultipleUsers;
    public BaseCharacter? activeUser;
    public readonly List<BaseCharacter> users = [];

    public bool isActive { get; private set; } = true;

    public ActionTrigger Setup(CharacterActions.Action kind, CharacterAnimation.Type type)
    {
        (action, animation) = (kind, type);
        return this;
    }

    public ActionTrigger SetupAllowUse(Func<BaseCharacter, bool>? allow)
    {
        onAllowUse = allow ?? onAllowUse;
        return this;
    }

    public ActionTrigger SetupAllowBegin(Func<BaseCharacter, bool>? allow)
    {
        onAllowBegin = allow ?? onAllowBegin;
        return this;
    }

    /// <summary>Adds to the handlers that are there.</summary>
    public ActionTrigger SetupBeginEnd(Action<BaseCharacter>? begin, Action<BaseCharacter>? end)
    {
        onBegin += begin;
        onEnd += end;
        return this;
    }

    public ActionTrigger SetupAnimationHit(Action<BaseCharacter>? hit)
    {
        onAnimationHit = hit;
        return this;
    }

    public ActionTrigger SetupAnimationHitSpeed(Func<BaseCharacter, float>? speed)
    {
        onGetHitAnimationSpeed = speed;
        return this;
    }

    public ActionTrigger SetupAllowMultipleUsers(bool allow)
    {
        allowMultipleUsers = allow;
        return this;
    }

    public void AddUser(BaseCharacter character)
    {
        if (!users.Contains(character)) users.Add(character);
    }

    public void RemoveUser(BaseCharacter character) { } // TODO

    public bool HasUser(BaseCharacter character) => users.Contains(character) || activeUser == character;

    public bool Begin(BaseCharacter character) => false; // TODO

    public void End(BaseCharacter character) { } // TODO

    /// <summary>The owner's switch: on offers the trigger to those who stand in it, off ends their actions.</summary>
    public void SetActive(bool active) => isActive = active; // TODO

    /// <summary>A second switch, independent of the first.</summary>
    public void SetUseActive(bool active) => useable = active; // TODO

    public void Cancel() => SetActive(false);

    public void Resume() => SetActive(true);
}
