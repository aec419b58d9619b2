namespace Driftrow.Engine;

/// <summary>Keeps the copies of a template that were given back, for effects that come and go many times a minute.</summary>
public sealed class ObjectPool(Template template)
{
    private readonly Stack<SceneObject> idle = new();

    /// <summary>Copies that wait for their next use.</summary>
    public int IdleCount => idle.Count;

    /// <summary>A copy that is switched on: one that was given back, or a new one.</summary>
    public SceneObject Take(Transform? parent = null)
    {
        while (idle.TryPop(out var known))
        {
            if (!known.IsAlive())
                continue;
            known.Transform.SetParent(parent, keepWorld: false);
            known.SetActive(true);
            return known;
        }

        return template.Build(parent, made => made.Add<Pooled>(p => p.Home = this));
    }

    /// <summary>Switches an object off and keeps it for its pool; destroys it when it came from none.</summary>
    public static void Release(SceneObject item)
    {
        if (!item.IsAlive())
            return;
        if (item.Get<Pooled>()?.Home is not { } home)
        {
            Scenes.Destroy(item);
            return;
        }

        if (!item.ActiveSelf)
            return;
        item.SetActive(false);
        home.idle.Push(item);
    }

    private sealed class Pooled : Component
    {
        public ObjectPool? Home { get; set; }
    }
}
