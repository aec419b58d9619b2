/// <summary>A countdown on the screen before an ad.</summary>
public sealed class AdCountdown : Component
{
    private static readonly PerHost<bool> counts = new();

    public Label timer = null!;

    public static AdCountdown? instance => SceneSingle<AdCountdown>.Current;

    public static bool isShowing
    {
        get => counts.Value;
        private set => counts.Value = value;
    }

    /// <summary>Counts whole seconds down on the screen, then runs the callback.</summary>
    public static void DoCountdown(float time, Action? callback)
    {
        if (instance is not { } countdown)
        {
            EngineLog.Error("There is no AdCountdown object in the scene!");
            return;
        }

        countdown.Object.SetActive(true);
        isShowing = true;
        SimpleAnimation.AnimateLinear(time, t => countdown.timer.Text = $":{MathF.Round((1 - t) * time):00}", () =>
        {
            if (!countdown.IsAlive()) return;
            isShowing = false;
            countdown.Object.SetActive(false);
            callback?.Invoke();
        });
    }

    protected override void OnCreated()
    {
        SceneSingle<AdCountdown>.Current = this;
        Object.SetActive(false);
    }
}
