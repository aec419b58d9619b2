namespace KyrraSDK;

/// <summary>The base of every rewards screen: it shows and hides one panel. There is no stack; several may be open at once.</summary>
public class BaseUIScreen : Component
{
    /// <summary>The child object that holds the screen's content. It is active while the screen is shown.</summary>
    public SceneObject panel = null!;

    public bool startHidden = true;

    /// <summary>Whether <see cref="Show"/> is ignored during the onboarding tour.</summary>
    public bool hideIfOnboarding;

    /// <summary>
    /// Whether the game allows a screen to open now. A screen that opens without a click, such as after a slow response, waits for this.
    /// </summary>
    public Func<bool> canOpen = static () => true;

    /// <summary>The game time of the last <see cref="Show"/> that was not instant.</summary>
    public float lastOpenTime;

    /// <summary>The animator on the screen's own object. A screen that has one must override <see cref="ShowAnim"/>.</summary>
    protected Animator? anim;

    /// <summary>Seconds since <see cref="lastOpenTime"/>. The setter assigns its value to <see cref="lastOpenTime"/> unchanged.</summary>
    public float timeElapsedSinceOpen
    {
        get => (float)Clock.Time - lastOpenTime;
        set => lastOpenTime = value;
    }

    public virtual void Show(bool instant)
    {
        if (hideIfOnboarding && onBoardingManager.isOnboarding)
            return;
        if (instant || anim == null)
            panel.SetActive(true);
        else
            ShowAnim();
        if (!instant)
            lastOpenTime = (float)Clock.Time;
    }

    public virtual void ShowAnim() { }

    public virtual void Hide(bool instant)
    {
        if (instant || anim == null)
            panel.SetActive(false);
        else
            HideAnim();
    }

    public virtual void HideAnim() { }

    protected override void OnCreated()
    {
        anim = Get<Animator>();
        if (startHidden)
            Hide(true);
    }
}
