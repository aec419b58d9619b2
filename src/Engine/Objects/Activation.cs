namespace Driftrow.Engine;

/// <summary>
/// Raises OnCreated, OnEnabled and OnDisabled synchronously. Within a tree, every OnCreated runs before any OnEnabled. Nothing is raised
/// while a template or scene is being built.
/// </summary>
internal static class Activation
{
    public static void ObjectCreated(SceneObject created) => Host.Current.BuildScope.Track(created);

    public static void ComponentAdded(Component component)
    {
        if (Host.Current.BuildScope.IsOpen || !component.Object.IsActive)
            return;
        Create(component);
        Enable(component);
    }

    /// <summary>Called when the effective active state of an object, and so of its subtree, has changed.</summary>
    public static void ActiveChanged(SceneObject root, bool active)
    {
        root.Transform.Parent?.MarkContentChanged();
        if (Host.Current.BuildScope.IsOpen)
            return;
        if (active)
            Enable(root);
        else
            Disable(root);
    }

    /// <summary>Called when a component's <see cref="Component.Enabled"/> has changed.</summary>
    public static void Refresh(Component component)
    {
        if (Host.Current.BuildScope.IsOpen || !component.State.IsCreated)
            return;
        if (component.IsActiveAndEnabled)
            Enable(component);
        else
            Disable(component);
    }

    /// <summary>Creates and enables the components of newly built objects, in tree order.</summary>
    public static void Enable(List<SceneObject> created)
    {
        var createdSet = created.ToHashSet();
        var tree = new List<Component>();
        foreach (var item in created)
        {
            var parent = item.Transform.Parent;
            if (parent == null || !createdSet.Contains(parent.Object))
                item.Collect(tree, includeInactive: false);
        }

        Enable(tree);
    }

    private static void Enable(SceneObject root)
    {
        var tree = new List<Component>();
        root.Collect(tree, includeInactive: false);
        Enable(tree);
    }

    private static void Enable(List<Component> tree)
    {
        foreach (var component in tree)
            Create(component);
        foreach (var component in tree)
            Enable(component);
    }

    private static void Disable(SceneObject root)
    {
        var tree = new List<Component>();
        root.Collect(tree, includeInactive: true);
        foreach (var component in tree)
            Disable(component);
    }

    private static void Disable(Component component)
    {
        // Routines keep running on a disabled component, so they must be stopped before the early return below.
        if (!component.Object.IsActive)
            Host.Current.Routines.StopAll(component);
        var state = component.State;
        if (!state.IsEnabled)
            return;
        state.IsEnabled = false;
        Host.Current.Steps.Remove(component);
        Guard.Run(component.OnDisabled, component);
    }

    /// <summary>Tears a component down: OnDisabled, then OnDestroyed if OnCreated ever ran.</summary>
    public static void TearDown(Component component)
    {
        var state = component.State;
        if (state.IsTornDown)
            return;
        Disable(component);
        state.IsTornDown = true;
        Host.Current.Routines.StopAll(component);
        if (state.IsCreated)
            Guard.Run(component.OnDestroyed, component);
    }

    private static void Create(Component component)
    {
        if (component.State.IsCreated || !component.Object.IsActive || component.IsDestroyed)
            return;
        component.State.IsCreated = true;
        Guard.Run(component.OnCreated, component);
    }

    private static void Enable(Component component)
    {
        var state = component.State;
        if (state.IsEnabled || !state.IsCreated || !component.IsActiveAndEnabled)
            return;
        state.IsEnabled = true;
        state.EnabledSinceFrame = Host.Current.Clock.Frame;
        Host.Current.Steps.Add(component);
        Guard.Run(component.OnEnabled, component);
    }
}
