/// <summary>A countdown on the screen before an ad.</summary>
public sealed class AdCountdown : Component
{
    public Label timer = null!;

    public static AdCountdown? instance => SceneSingleton<AdCountdown>.Current;

    /// <summary>Whether a countdown is running; it is hidden otherwise.</summary>
    public static bool isShowing => instance is { Object.ActiveSelf: true };

    /// <summary>Counts whole seconds down on the screen, then runs the callback.</summary>
    public static void DoCountdown(float time, Action? callback)
    {
        if (instance is not { } countdown)
        {
            EngineLog.Error("There is no AdCountdown object in the scene!");
            return;
        }

        countdown.Object.SetActive(true);
        SimpleAnimation.AnimateLinear(
            time,
            t => countdown.timer.Text = $":{MathF.Round((1 - t) * time):00}",
            () =>
            {
                if (!countdown.IsAlive())
                    return;
                countdown.Object.SetActive(false);
                callback?.Invoke();
            }
        );
    }

    protected override void OnCreated()
    {
        SceneSingleton<AdCountdown>.Current = this;
        Object.SetActive(false);
    }
}
