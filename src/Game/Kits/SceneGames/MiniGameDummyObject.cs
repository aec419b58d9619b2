/// <summary>Removes or activates a placeholder of a game's scene as soon as the scene is loaded.</summary>
public sealed class MiniGameDummyObject : Component
{
    /// <summary>The object to remove or activate; the component's own object when null.</summary>
    public SceneObject? target;
    public Behaviour behaviour;

    public enum Behaviour
    {
        DESTROY_WHEN_CREATED = 0,

        /// <summary>Activates the target. Below a destroying dummy, it does so only when there is no manager.</summary>
        ACTIVATE_WHEN_CREATED = 1,
    }

    protected override void OnCreated()
    {
        if (behaviour == Behaviour.ACTIVATE_WHEN_CREATED)
        {
            Activate();
            return;
        }

        // Destroyed objects never get OnCreated, so run the child dummies now.
        foreach (var dummy in GetAllInChildren<MiniGameDummyObject>())
        {
            if (dummy.behaviour == Behaviour.ACTIVATE_WHEN_CREATED)
                dummy.Activate();
        }

        Scenes.Destroy(target ?? Object);
    }

    private void Activate()
    {
        var isPlaceholder = Object
            .GetAllInParents<MiniGameDummyObject>()
            .Any(static dummy => dummy.behaviour == Behaviour.DESTROY_WHEN_CREATED);
        if (!isPlaceholder || MiniGameManager.instance == null)
            (target ?? Object).SetActive(true);
    }
}
