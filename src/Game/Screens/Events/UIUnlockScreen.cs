/// <summary>Presents a newly hired helper.</summary>
public sealed class UIUnlockScreen : UIBaseScreen
{
    public Label title = null!;
    public Image image = null!;

    public static UIUnlockScreen? instance => SceneSingleton<UIUnlockScreen>.Current;

    public void Show(ResourceManager.Type type)
    {
        base.Show();
        EnableButtons();
        // Comes before the lookup, so a type without data stops the clock as well, until OnClosing
        // resumes it.
        GameClock.Stop(this);
        if (ResourceManager.GetData(type) is not { } resource)
            return;
        title.Text = $"{resource.npcName} is here to help you :)";
        image.Sprite = resource.npcIcon512;
        EngineLog.Info("checking for resource 3");
        // Runs last, when the title and the picture already show the new helper.
        resource.CheckForUnlock();
    }

    public void OnClickClose() => Hide();

    /// <summary>
    /// Goes through the full Show with a fixed resource, including the stopped clock and
    /// CheckForUnlock.
    /// </summary>
    public void test() => Show(ResourceManager.Type.WOOD);

    protected override void OnClosing() => GameClock.Resume(this);

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UIUnlockScreen>.Current = this;
    }
}
