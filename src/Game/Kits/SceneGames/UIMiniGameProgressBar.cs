/// <summary>Shows the float value of the current scene game's progress reports on the first slider or bar in its object's tree.</summary>
public sealed class UIMiniGameProgressBar : Component
{
    private ValueElement<float> slider = null!;

    public void Begin() => Refresh(0);

    public void Refresh(MiniGame.EventContext context) => slider.Value = context.floatValue;

    protected override void OnCreated()
    {
        slider = GetInChildren<ValueElement<float>>()!;
        MiniGameManager.onGameBegin.Add(Begin);
        MiniGameManager.onGameProgress.Add(Refresh);
    }

    protected override void OnDestroyed()
    {
        MiniGameManager.onGameBegin.Remove(Begin);
        MiniGameManager.onGameProgress.Remove(Refresh);
    }
}
