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

    public static void DoCountdown(float time, Action? callback) { } // TODO

    protected override void OnCreated() => SceneSingle<AdCountdown>.Current = this; // TODO
}
