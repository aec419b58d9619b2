/// <summary>
/// A row of dots, one per stage. Each progress report of the current scene game marks the next dot as succeeded or failed.
/// </summary>
public sealed class UIMiniGameProgressDots : Component
{
    public int numStages = 3;
    public Template dotTemplate = null!;
    public List<UIMiniGameProgressionDot> dots = [];
    public int currentDot;

    public void Begin()
    {
        foreach (var dot in dots)
            Scenes.Destroy(dot.Object);
        dots.Clear();
        for (var stage = 0; stage < numStages; stage++)
            dots.Add(dotTemplate.Build<UIMiniGameProgressionDot>(Transform));
        currentDot = 0;
    }

    /// <summary>Marks the next dot according to the report's bool value. Reports beyond the last dot are ignored.</summary>
    public void Progress(MiniGame.EventContext context)
    {
        if (currentDot < dots.Count)
            dots[currentDot++].SetComplete(context.boolValue);
    }

    protected override void OnCreated()
    {
        MiniGameManager.onGameBegin.Add(Begin);
        MiniGameManager.onGameProgress.Add(Progress);
    }

    protected override void OnDestroyed()
    {
        MiniGameManager.onGameBegin.Remove(Begin);
        MiniGameManager.onGameProgress.Remove(Progress);
    }
}
