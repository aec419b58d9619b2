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
        action = kind;
        animation = type;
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
        if (!users.Contains(character))
            users.Add(character);
    }

    public void RemoveUser(BaseCharacter character)
    {
        users.Remove(character);
        if (activeUser == character && users.Count > 0)
            Begin(users[0]);
    }

    public bool HasUser(BaseCharacter character) => users.Contains(character) || activeUser == character;

    /// <summary>Lets a character begin now, if it may. The character's runner asks; see <see cref="CharacterActions"/>.</summary>
    public bool Begin(BaseCharacter character)
    {
        if (!isActive || !useable || !onAllowBegin(character))
            return false;
        if (activeUser.IsAlive() && !allowMultipleUsers)
            return false;
        activeUser = character;
        Guard.Raise(onBegin, character);
        // The owner may have switched it off just now.
        if (!isActive || !useable)
            return false;
        character.actions?.BeginActivity(this, animation);
        return true;
    }

    /// <summary>
    /// Ends a character's action and offers the trigger to whoever stands in it, the same character included. So a begin
    /// handler must not call it.
    /// </summary>
    public void End(BaseCharacter character)
    {
        // Who only waited, or was destroyed, leaves the one at work alone.
        if (activeUser == character || !activeUser.IsAlive())
            activeUser = null;
        Guard.Raise(onEnd, character);
        character.actions?.EndActivity(this);
        if (activeUser.IsAlive() && !allowMultipleUsers)
            return;
        ForEachUser(
            static (trigger, user) =>
            {
                if (trigger.IsFor(user))
                    user.actions?.BeginOrQueueActivity(trigger);
            }
        );
    }

    /// <summary>The owner's switch: on offers the trigger to those who stand in it, off ends their actions.</summary>
    public void SetActive(bool active)
    {
        isActive = active;
        ForEachUser(
            static (trigger, user) =>
            {
                if (!trigger.isActive)
                    trigger.End(user);
                else if (trigger.IsFor(user))
                    user.actions?.BeginOrQueueActivity(trigger);
            }
        );
    }

    /// <summary>A second switch, independent of the first. On, it asks nobody for permission.</summary>
    public void SetUseActive(bool active)
    {
        useable = active;
        ForEachUser(
            static (trigger, user) =>
            {
                if (trigger.useable)
                    user.actions?.BeginOrQueueActivity(trigger);
                else
                    trigger.End(user);
            }
        );
    }

    public void Cancel() => SetActive(false);

    public void Resume() => SetActive(true);

    /// <summary>Whether a character may use the trigger at all: by its own means, and by the owner's word.</summary>
    internal bool IsFor(BaseCharacter character) => character.actions?.CanDoActivity(action) == true && onAllowUse(character);

    protected override void OnDestroyed()
    {
        if (activeUser.IsAlive())
            activeUser.actions?.EndActivity(this);
    }

    /// <summary>Handlers begin, end and leave meanwhile, so those who are gone when their turn comes are left out.</summary>
    private void ForEachUser(Action<ActionTrigger, BaseCharacter> call)
    {
        users.RemoveAll(static user => !user.IsAlive());
        if (users.Count == 0)
            return;
        foreach (var user in users.ToArray())
        {
            if (user.IsAlive() && users.Contains(user))
                call(this, user);
        }
    }
}
