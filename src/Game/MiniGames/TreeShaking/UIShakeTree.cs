/// <summary>The screen of the tree shake: a bar that fills as the tree empties.</summary>
public sealed class UIShakeTree : UIBaseScreen
{
    public ProgressBar progress = null!;

    public static UIShakeTree? instance => SceneSingleton<UIShakeTree>.Current;

    public override void Show()
    {
        progress.Value = 0;
        base.Show();
    }

    public void SetProgress(float value) => progress.EaseTo(value);

    protected override void OnCreated()
    {
        SceneSingleton<UIShakeTree>.Current = this;
        base.OnCreated();
    }
}
