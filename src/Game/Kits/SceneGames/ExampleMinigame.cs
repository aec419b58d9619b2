/// <summary>A sample scene game with three buttons.</summary>
public sealed class ExampleMinigame : MiniGame
{
    public SceneObject ui = null!;
    public Image readyIndicator = null!;
    public float progress;

    public void OnClickProgress()
    {
        progress += 0.25f;
        // The float converts implicitly to a context with floatValue set. Clicks send 0.25, 0.5,
        // 0.75, 1 and so on; reaching 1 does not complete the game.
        SendProgress(progress);
    }

    public void OnClickFail()
    {
        SendFail();
        ui.SetActive(false);
    }

    public void OnClickComplete()
    {
        SendComplete();
        ui.SetActive(false);
    }

    protected override void OnCreated() => onBegin.Add(() => readyIndicator.Tint = new Color(0, 1, 0));
}
