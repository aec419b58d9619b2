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
        Mark(target);
        doomed.Add(target);
    }

    /// <summary>Destroys an object or component and runs OnDisabled and OnDestroyed immediately.</summary>
    public void DestroyNow(EngineObject? target)
    {
        if (!target.IsAlive())
            return;
        Mark(target);
        Remove(target);
    }

    /// <summary>Runs OnDisabled and OnDestroyed for everything destroyed during the frame.</summary>
    internal void RemoveDestroyed()
    {
        for (var i = 0; i < doomed.Count; i++)
            Remove(doomed[i]);
        doomed.Clear();
    }

    internal void DestroyAll()
    {
        RemoveDestroyed();
        foreach (var scene in loaded.Append(kept).ToArray())
            Unload(scene);
        RemoveDestroyed();
    }

    private static void Mark(EngineObject target)
    {
        if (target is SceneObject item)
        {
            MarkTree(item);
            item.Transform.Detach();
        }
        else
        {
            target.IsDestroyed = true;
        }
    }

    private static void MarkTree(SceneObject item)
    {
        item.IsDestroyed = true;
        foreach (var component in item.Components)
            component.IsDestroyed = true;
        foreach (var child in item.Transform.Children)
            MarkTree(child.Object);
    }

    private static void Remove(EngineObject target)
    {
        if (target is SceneObject item)
        {
            foreach (var component in TreeOf(item))
                Activation.End(component);
        }
        else if (target is Component component)
        {
            Activation.End(component);
            component.Object.Forget(component);
        }
    }

    private static List<Component> TreeOf(SceneObject top)
    {
        var tree = new List<Component>(top.Components);
        foreach (var child in top.Transform.Children)
            tree.AddRange(TreeOf(child.Object));
        return tree;
    }
}
