/// <summary>
/// Tracks the components that have paused the game clock. The clock resumes when the last one has resumed it or been destroyed, so screens
/// that pause the game can overlap.
/// </summary>
public sealed class GameClock : IHostService
{
    private readonly List<Component> stoppers = [];
    private float usualScale = 1;

    private static GameClock Keeper => Host.Current.Get<GameClock>();

    public static void Stop(Component who) => Keeper.Add(who);

    /// <summary>Releases a component's pause; does nothing if it did not stop the clock.</summary>
    public static void Resume(Component who) => Keeper.Remove(stopper => stopper == who);

    void IHostService.OnInput() => Remove(static stopper => !stopper.IsAlive());

    private void Add(Component who)
    {
        if (stoppers.Contains(who))
            return;
        if (stoppers.Count == 0 && Clock.Scale > 0)
            usualScale = Clock.Scale;
        stoppers.Add(who);
        Clock.Scale = 0;
    }

    private void Remove(Predicate<Component> isDone)
    {
        if (stoppers.RemoveAll(isDone) > 0 && stoppers.Count == 0)
            Clock.Scale = usualScale;
    }
}
