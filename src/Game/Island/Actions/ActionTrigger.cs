/// <summary>Starts an action, such as harvesting or selling, for characters that are inside its zone.</summary>
public sealed class ActionTrigger : Component
{
    /// <summary>Decides whether a character may use the trigger at all.</summary>
    public Func<BaseCharacter, bool> onAllowUse = static _ => true;

    /// <summary>Decides whether a character may begin the action now.</summary>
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

    /// <summary>Adds begin and end handlers, keeping the existing ones.</summary>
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

    /// <summary>Begins the action for a character, if allowed. Called by <see cref="CharacterActions"/>.</summary>
    public bool Begin(BaseCharacter character)
    {
        if (!isActive || !useable || !onAllowBegin(character))
            return false;
        if (activeUser.IsAlive() && !allowMultipleUsers)
            return false;
        activeUser = character;
        Guard.Raise(onBegin, character);
        // A begin handler may have disabled the trigger.
        if (!isActive || !useable)
            return false;
        character.actions?.BeginActivity(this, animation);
        return true;
    }

    /// <summary>
    /// Ends a character's action and offers the trigger to all characters in its zone, including the same one. A begin handler must
    /// therefore not call it.
    /// </summary>
    public void End(BaseCharacter character)
    {
        // Ending a character that was only waiting must not clear the active user.
        if (activeUser == character || !activeUser.IsAlive())
            activeUser = null;
        Guard.Raise(onEnd, character);
        character.actions?.EndActivity(this);
        if (activeUser.IsAlive() && !allowMultipleUsers)
            return;
        ForEachUser(
            static (trigger, user) =>
            {
                if (trigger.CanBeUsedBy(user))
                    user.actions?.BeginOrQueueActivity(trigger);
            }
        );
    }

    /// <summary>Enabling offers the trigger to the characters in its zone; disabling ends their actions.</summary>
    public void SetActive(bool active)
    {
        isActive = active;
        ForEachUser(
            static (trigger, user) =>
            {
                if (!trigger.isActive)
                    trigger.End(user);
                else if (trigger.CanBeUsedBy(user))
                    user.actions?.BeginOrQueueActivity(trigger);
            }
        );
    }

    /// <summary>
    /// A second enable flag, independent of <see cref="SetActive"/>. Enabling it offers the trigger without checking
    /// <see cref="CanBeUsedBy"/>.
    /// </summary>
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

    /// <summary>Whether the character supports this action and <see cref="onAllowUse"/> accepts it.</summary>
    internal bool CanBeUsedBy(BaseCharacter character) => character.actions?.CanDoActivity(action) == true && onAllowUse(character);

    protected override void OnDestroyed()
    {
        if (activeUser.IsAlive())
            activeUser.actions?.EndActivity(this);
    }

    /// <summary>Calls back for each user. Handlers may change the list, so users that are removed during the loop are skipped.</summary>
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
