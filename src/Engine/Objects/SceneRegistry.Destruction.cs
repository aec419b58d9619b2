namespace Driftrow.Engine;

public sealed partial class SceneRegistry
{
    /// <summary>
    /// Destroys an object with its descendants, or a single component. It counts as destroyed immediately; OnDisabled and OnDestroyed run
    /// at the end of the frame.
    /// </summary>
    public void Destroy(EngineObject? target)
    {
        if (!target.IsAlive())
            return;
        MarkDestroyed(target);
        pendingDestruction.Add(target);
    }

    /// <summary>Destroys an object or component and runs OnDisabled and OnDestroyed immediately.</summary>
    public void DestroyNow(EngineObject? target)
    {
        if (!target.IsAlive())
            return;
        MarkDestroyed(target);
        Remove(target);
    }

    /// <summary>Runs OnDisabled and OnDestroyed for everything destroyed during the frame.</summary>
    internal void RemoveDestroyed()
    {
        for (var i = 0; i < pendingDestruction.Count; i++)
            Remove(pendingDestruction[i]);
        pendingDestruction.Clear();
    }

    internal void DestroyAll()
    {
        RemoveDestroyed();
        foreach (var scene in loaded.Append(persistentScene).ToArray())
            Unload(scene);
        RemoveDestroyed();
    }

    private static void MarkDestroyed(EngineObject target)
    {
        if (target is SceneObject item)
        {
            MarkTreeDestroyed(item);
            item.Transform.Detach();
        }
        else
        {
            target.IsDestroyed = true;
        }
    }

    private static void MarkTreeDestroyed(SceneObject item)
    {
        item.IsDestroyed = true;
        foreach (var component in item.Components)
            component.IsDestroyed = true;
        foreach (var child in item.Transform.Children)
            MarkTreeDestroyed(child.Object);
    }

    private static void Remove(EngineObject target)
    {
        if (target is SceneObject item)
        {
            foreach (var component in ComponentsInTree(item))
                Activation.TearDown(component);
        }
        else if (target is Component component)
        {
            Activation.TearDown(component);
            component.Object.RemoveComponent(component);
        }
    }

    private static List<Component> ComponentsInTree(SceneObject root)
    {
        var tree = new List<Component>(root.Components);
        foreach (var child in root.Transform.Children)
            tree.AddRange(ComponentsInTree(child.Object));
        return tree;
    }
}
