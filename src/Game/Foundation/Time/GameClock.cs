/// <summary>
/// Tracks the components that have paused the game clock. The clock resumes when the last one has resumed it or been destroyed, so screens
/// that pause the game can overlap.
/// </summary>
public sealed class GameClock : IHostService
{
    private readonly List<Component> stoppers = [];
    private float savedScale = 1;

    private static GameClock Instance => Host.Current.Get<GameClock>();

    public static void Stop(Component owner) => Instance.Add(owner);

    /// <summary>Releases a component's pause; does nothing if it did not stop the clock.</summary>
    public static void Resume(Component owner) => Instance.Remove(stopper => stopper == owner);

    void IHostService.OnInput() => Remove(static stopper => !stopper.IsAlive());

    private void Add(Component owner)
    {
        if (stoppers.Contains(owner))
            return;
        if (stoppers.Count == 0 && Clock.Scale > 0)
            savedScale = Clock.Scale;
        stoppers.Add(owner);
        Clock.Scale = 0;
    }

    private void Remove(Predicate<Component> shouldRemove)
    {
        if (stoppers.RemoveAll(shouldRemove) > 0 && stoppers.Count == 0)
            Clock.Scale = savedScale;
    }
}
