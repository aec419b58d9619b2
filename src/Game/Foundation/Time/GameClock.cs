/// <summary>
/// Keeps who stopped the game clock. It runs again when the last of them lets go or is gone, so that screens which stop it
/// may lie above one another.
/// </summary>
public sealed class GameClock : IHostService
{
    private readonly List<Component> stoppers = [];
    private float usualScale = 1;

    private static GameClock Keeper => Host.Current.Get<GameClock>();

    public static void Stop(Component who) => Keeper.Add(who);

    /// <summary>Does nothing for whoever did not stop the clock.</summary>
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
