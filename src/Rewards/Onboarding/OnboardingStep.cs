namespace KyrraSDK;

/// <summary>One step of the onboarding tour: draws a control above the overlay and shows the mascot's explanation of it.</summary>
public class OnboardingStep : Component
{
    private const int RetrySeconds = 5;
    private const int AboveOverlay = 1000;

    public string id = "";
    public string instruction = "";

    /// <summary>The control that is drawn above the overlay.</summary>
    public SceneObject target = null!;

    public OnboardingStep? nextStep;
    public TextBoxAlign textBoxAlign;

    /// <summary>Returns whether the target would be visible now. While false, a running step is hidden and waits.</summary>
    public Func<bool> canBeSeen = static () => true;

    /// <summary>Whether the step has started in this run.</summary>
    public bool isActive;

    public readonly Driftrow.Engine.EventList onStart = new();
    public readonly Driftrow.Engine.EventList onComplete = new();

    private bool alreadyHasCanvas;
    private int prevLayer;
    private SortingOverride? localCanvas;
    private bool isCancelled;

    public bool isCompleted
    {
        get => Preferences.GetInt($"KyrraSDK.onboarding.{id}.completed") == 1;
        set => Preferences.SetInt($"KyrraSDK.onboarding.{id}.completed", value ? 1 : 0);
    }

    /// <summary>Whether the step is on the screen now.</summary>
    public bool IsShown => localCanvas != null;

    /// <summary>Whether the target can be pressed during the step.</summary>
    protected virtual bool IsTargetPressable => true;

    /// <summary>Whether the step has started and not ended.</summary>
    protected bool IsRunning { get; private set; }

    public virtual bool getCanStart() => true;

    public virtual bool getCanComplete() => true;

    public virtual void SetComplete()
    {
        if (!this.IsAlive() || isCancelled)
            return;
        if (!getCanComplete())
        {
            this.After(RetrySeconds, SetComplete);
            return;
        }

        IsRunning = false;
        onBoardingCanvas.instance?.Hide(false);
        nextStep?.SetActive();
        onComplete.Invoke();
        isCompleted = true;
        LowerTarget();
    }

    public virtual void SetActive()
    {
        if (isCompleted || !this.IsAlive() || isActive || isCancelled)
            return;
        if (!getCanStart())
        {
            this.After(RetrySeconds, SetActive);
            return;
        }

        onBoardingManager.isOnboarding = true;
        IsRunning = true;
        onStart.Invoke();
        ShowWhileVisible();
        isActive = true;
    }

    /// <summary>Ends the step without completing it; it neither starts nor completes afterwards.</summary>
    public void Cancel()
    {
        isCancelled = true;
        IsRunning = false;
        LowerTarget();
    }

    protected override void OnLateFrame() => ShowWhileVisible();

    private void ShowWhileVisible()
    {
        if (!IsRunning || canBeSeen() == IsShown)
            return;
        if (IsShown)
        {
            onBoardingCanvas.instance?.Hide(false);
            LowerTarget();
            return;
        }

        LiftTarget();
        onBoardingCanvas.instance?.Show(this);
    }

    private void LiftTarget()
    {
        localCanvas = target.Get<SortingOverride>();
        alreadyHasCanvas = localCanvas != null;
        prevLayer = localCanvas?.SortOrder ?? 0;
        localCanvas ??= target.Add<SortingOverride>(added => added.ReceivesPointer = IsTargetPressable);
        localCanvas.SortOrder = AboveOverlay;
    }

    private void LowerTarget()
    {
        if (localCanvas == null)
            return;
        if (alreadyHasCanvas)
            localCanvas.SortOrder = prevLayer;
        else
            Scenes.Destroy(localCanvas);
        localCanvas = null;
    }
}
