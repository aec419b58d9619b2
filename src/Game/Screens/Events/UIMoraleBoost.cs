/// <summary>Offers more income for a video.</summary>
public sealed class UIMoraleBoost : UIBaseScreen
{
    public Camera UIOverlayCamera = null!;
    public Button doItButton = null!;
    public ProgressBar timeSlider = null!;
    public Label timeToAddText = null!;
    public Action? acceptCallback;
    public Action? finishedCallback;

    public static UIMoraleBoost? instance => SceneSingle<UIMoraleBoost>.Current;

    public void Show(Transform lookAt, Action? acceptCallback, Action? finishedCallback) { } // TODO

    public void OnClickDoIt() { } // TODO

    public void OnClickNo() { } // TODO

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIMoraleBoost>.Current = this;
    }
}
