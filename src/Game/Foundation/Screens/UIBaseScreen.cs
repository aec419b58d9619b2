/// <summary>The base of every screen: a panel shown and hidden by the states "Show", "Hide" and "Idle" of an animator.</summary>
public class UIBaseScreen : Component
{
    public SceneObject panel = null!;
    public bool startHidden = true;
    public bool playSound = true;

    protected Animator? anim;
    protected List<Button> _buttons = [];
    protected Action? showCallback;
    protected Action? hideCallback;
    protected bool isShowing;

    public bool isVisible => panel.ActiveSelf;

    public virtual void Show() { } // TODO

    public virtual void Show(Action? callback) { } // TODO

    public virtual void Hide() { } // TODO

    public virtual void Hide(Action? callback) { } // TODO

    public virtual void HideInstant() { } // TODO

    /// <summary>Called by the last moment of the hide clip.</summary>
    public virtual void OnHideAnimationFinished() { } // TODO

    /// <summary>Called by the last moment of the show clip.</summary>
    public virtual void OnShowAnimationFinished() { } // TODO

    /// <summary>Switches the buttons that were active when the screen was created.</summary>
    public void EnableButtons(bool on = true) { } // TODO

    protected override void OnCreated() { } // TODO
}
