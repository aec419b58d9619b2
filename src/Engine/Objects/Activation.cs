namespace Driftrow.Engine;

/// <summary>
/// Raises the created, enabled and disabled steps inside the call that causes them: over a whole tree all created
/// steps come first, then all enabled steps. While a template or scene is being built nothing is raised.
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

    /// <summary>An object's effective switch changed, and with it that of the tree below.</summary>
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

    /// <summary>A component's own switch changed.</summary>
    public static void Refresh(Component component)
    {
        if (Host.Current.Construction.IsOpen || !component.State.IsCreated)
            return;
        if (component.IsActiveAndEnabled)
            SwitchOn(component);
        else
            SwitchOff(component);
    }

    /// <summary>Wakes the objects a recipe made, in tree order.</summary>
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
        // Routines go on while only the component is off, so they are looked after first.
        if (!component.Object.IsActive)
            Host.Current.Routines.StopAll(component);
        var state = component.State;
        if (!state.IsEnabled)
            return;
        state.IsEnabled = false;
        Host.Current.Steps.Leave(component);
        Guard.Run(component.OnDisabled, component);
    }

    /// <summary>The last steps of a component: switched off, then destroyed if it was ever created.</summary>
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
