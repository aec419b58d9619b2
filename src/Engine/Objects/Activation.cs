namespace Driftrow.Engine;

/// <summary>
/// Raises OnCreated, OnEnabled and OnDisabled synchronously. Within a tree, every OnCreated runs before any OnEnabled. Nothing is raised
/// while a template or scene is being built.
/// </summary>
internal static class Activation
{
    public static void Begin(SceneObject fresh) => Host.Current.Construction.Note(fresh);

    public static void Added(Component component)
    {
        if (Host.Current.Construction.IsOpen || !component.Object.IsActive)
            return;
        Create(component);
        SwitchOn(component);
    }

    /// <summary>Called when the effective active state of an object, and so of its subtree, has changed.</summary>
    public static void Changed(SceneObject top, bool active)
    {
        top.Transform.Parent?.NoteContentChange();
        if (Host.Current.Construction.IsOpen)
            return;
        if (active)
            SwitchOn(top);
        else
            SwitchOff(top);
    }

    /// <summary>Called when a component's <see cref="Component.Enabled"/> has changed.</summary>
    public static void Refresh(Component component)
    {
        if (Host.Current.Construction.IsOpen || !component.State.IsCreated)
            return;
        if (component.IsActiveAndEnabled)
            SwitchOn(component);
        else
            SwitchOff(component);
    }

    /// <summary>Creates and enables the components of newly built objects, in tree order.</summary>
    public static void SwitchOn(List<SceneObject> made)
    {
        var inside = made.ToHashSet();
        var tree = new List<Component>();
        foreach (var item in made)
        {
            var parent = item.Transform.Parent;
            if (parent == null || !inside.Contains(parent.Object))
                item.Collect(tree, includeInactive: false);
        }

        SwitchOn(tree);
    }

    private static void SwitchOn(SceneObject top)
    {
        var tree = new List<Component>();
        top.Collect(tree, includeInactive: false);
        SwitchOn(tree);
    }

    private static void SwitchOn(List<Component> tree)
    {
        foreach (var component in tree)
            Create(component);
        foreach (var component in tree)
            SwitchOn(component);
    }

    private static void SwitchOff(SceneObject top)
    {
        var tree = new List<Component>();
        top.Collect(tree, includeInactive: true);
        foreach (var component in tree)
            SwitchOff(component);
    }

    private static void SwitchOff(Component component)
    {
        // Routines keep running on a disabled component, so they must be stopped before the early return below.
        if (!component.Object.IsActive)
            Host.Current.Routines.StopAll(component);
        var state = component.State;
        if (!state.IsEnabled)
            return;
        state.IsEnabled = false;
        Host.Current.Steps.Leave(component);
        Guard.Run(component.OnDisabled, component);
    }

    /// <summary>Tears a component down: OnDisabled, then OnDestroyed if OnCreated ever ran.</summary>
    public static void End(Component component)
    {
        var state = component.State;
        if (state.IsEnded)
            return;
        SwitchOff(component);
        state.IsEnded = true;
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

    private static void SwitchOn(Component component)
    {
        var state = component.State;
        if (state.IsEnabled || !state.IsCreated || !component.IsActiveAndEnabled)
            return;
        state.IsEnabled = true;
        state.EnabledSinceFrame = Host.Current.Clock.Frame;
        Host.Current.Steps.Join(component);
        Guard.Run(component.OnEnabled, component);
    }
}
