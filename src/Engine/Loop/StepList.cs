namespace Driftrow.Engine;

/// <summary>The components of one frame phase. They may be added or removed during a run, which allocates nothing once warmed up.</summary>
internal sealed class StepList
{
    private readonly List<Component?> members = [];
    private readonly Dictionary<Component, int> places = [];
    private int gaps;
    private bool isRunning;

    public void Add(Component component)
    {
        if (!places.TryAdd(component, members.Count))
            return;
        members.Add(component);
    }

    public void Remove(Component component)
    {
        if (!places.Remove(component, out var place))
            return;
        members[place] = null;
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
            if (member == null || !member.MayStep(frame))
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
            Close();
    }

    private void Close()
    {
        gaps = 0;
        members.RemoveAll(m => m == null);
        for (var i = 0; i < members.Count; i++)
            places[members[i]!] = i;
    }
}
