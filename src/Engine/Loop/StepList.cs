namespace Driftrow.Engine;

/// <summary>The components of one frame phase. They may be added or removed during a run, which allocates nothing once warmed up.</summary>
internal sealed class StepList
{
    private readonly List<Component?> members = [];
    private readonly Dictionary<Component, int> indices = [];
    private int gaps;
    private bool isRunning;

    public void Add(Component component)
    {
        if (!indices.TryAdd(component, members.Count))
            return;
        members.Add(component);
    }

    public void Remove(Component component)
    {
        if (!indices.Remove(component, out var index))
            return;
        members[index] = null;
        gaps++;
    }

    /// <summary>Invokes the callback on each component that was enabled before this frame.</summary>
    /// <param name="once">Whether to remove each component before its callback.</param>
    public void Run(long frame, Action<Component> step, bool once = false)
    {
        if (isRunning)
            return;
        isRunning = true;
        var count = members.Count;
        for (var i = 0; i < count; i++)
        {
            var member = members[i];
            if (member == null || !member.CanReceiveCallbacks(frame))
                continue;
            if (once)
                Remove(member);
            try
            {
                step(member);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error, member);
            }
        }

        isRunning = false;
        if (gaps > 0)
            Compact();
    }

    private void Compact()
    {
        gaps = 0;
        members.RemoveAll(m => m == null);
        for (var i = 0; i < members.Count; i++)
            indices[members[i]!] = i;
    }
}
