namespace Driftrow.Engine;

/// <summary>Reuses instances of a template, for frequent short-lived effects.</summary>
public sealed class ObjectPool(Template template)
{
    private readonly Stack<SceneObject> idle = new();

    /// <summary>The number of released instances available for reuse.</summary>
    public int IdleCount => idle.Count;

    /// <summary>Returns an active instance, reused or newly built.</summary>
    public SceneObject Take(Transform? parent = null)
    {
        while (idle.TryPop(out var instance))
        {
            if (!instance.IsAlive())
                continue;
            instance.Transform.SetParent(parent, keepWorld: false);
            instance.SetActive(true);
            return instance;
        }

        return template.Build(parent, created => created.Add<Pooled>(p => p.Pool = this));
    }

    /// <summary>Deactivates an object and returns it to its pool. An object without a pool is destroyed.</summary>
    public static void Release(SceneObject item)
    {
        if (!item.IsAlive())
            return;
        if (item.Get<Pooled>()?.Pool is not { } pool)
        {
            Scenes.Destroy(item);
            return;
        }

        if (!item.ActiveSelf)
            return;
        item.SetActive(false);
        pool.idle.Push(item);
    }

    private sealed class Pooled : Component
    {
        public ObjectPool? Pool { get; set; }
    }
}
