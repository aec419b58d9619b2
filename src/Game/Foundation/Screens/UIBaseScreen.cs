/// <summary>The base of every screen: a panel shown and hidden by the states "Show", "Hide" and "Idle" of an animator.</summary>
public class UIBaseScreen : Component
{
    /// <summary>The visible part of the screen. It must be built active, so that its buttons are found before it is hidden.</summary>
    public SceneObject panel = null!;
    public bool startHidden = true;
    public bool playSound = true;

    /// <summary>Whether the screen is part of the normal game view, like the HUD, and so does not count as an open screen.</summary>
    public bool isPartOfGameView;

    /// <summary>Whether the screen blocks gameplay while it is open.</summary>
    public bool coversGame;

    /// <summary>Whether the HUD fades away while the screen is open.</summary>
    public bool hidesHud = true;

    /// <summary>The close or decline button, which the back key clicks.</summary>
    public Button? backButton;

    protected Animator? anim;
    protected List<Button> _buttons = [];
    protected Action? showCallback;
    protected Action? hideCallback;
    protected bool isShowing;

    public bool isVisible => panel.ActiveSelf;

    /// <summary>Whether this is a system view shown above the game, such as an ad or the consent dialog.</summary>
    public bool IsSystemView => GetInParents<Canvas>() is { SortOrder: >= Canvas.SystemViewOrder };

    /// <summary>
    /// Whether the screen must stay open until the player answers it; <see cref="OpenScreens.CloseAll"/> skips such screens.
    /// </summary>
    public virtual bool NeedsAnswer => IsSystemView;

    public virtual void Show() => Open();

    /// <param name="callback">Runs once, when the next show has finished.</param>
    public virtual void Show(Action? callback)
    {
        showCallback = callback ?? showCallback;
        Open();
    }

    public virtual void Hide() => Close();

    /// <param name="callback">Runs once, when the next hide has finished.</param>
    public virtual void Hide(Action? callback)
    {
        hideCallback = callback ?? hideCallback;
        Close();
    }

    /// <summary>Hides without animation. A pending hide callback is kept until the next animated hide.</summary>
    public virtual void HideInstant()
    {
        anim?.Play("Idle", at: 0);
        MarkClosed();
        panel.SetActive(false);
    }

    /// <summary>Called by an animation event at the end of the hide clip.</summary>
    public virtual void OnHideAnimationFinished()
    {
        panel.SetActive(false);
        Callback.RunOnce(ref hideCallback);
    }

    /// <summary>Called by an animation event at the end of the show clip.</summary>
    public virtual void OnShowAnimationFinished() => Callback.RunOnce(ref showCallback);

    /// <summary>Enables or disables the buttons that were active when the screen was created.</summary>
    public void EnableButtons(bool on = true) => _buttons.ForEach(button => button.Interactable = on);

    protected override void OnCreated()
    {
        anim = Get<Animator>();
        _buttons = GetAllInChildren<Button>();
        panel.SetActive(!startHidden);
        if (!startHidden)
            anim?.Play("Show", at: 0);
    }

    /// <summary>
    /// Called once per showing when the screen starts to close, for any reason. Override it to undo the screen's effects on the game.
    /// </summary>
    protected virtual void OnClosing() { }

    private void Open()
    {
        isShowing = true;
        if (!isPartOfGameView)
        {
            Host.Current.Get<OpenScreens>().Add(this);
            GetInParents<Canvas>()?.BringToFront();
        }

        panel.SetActive(true);
        anim?.Play("Show", at: 0);
        if (playSound)
            SoundManager.PlaySound(SoundManager.SoundEventType.WINDOW_SHOW);
        if (anim == null)
            OnShowAnimationFinished();
    }

    private void Close()
    {
        anim?.Play("Hide", at: 0);
        MarkClosed();
        if (anim == null)
            OnHideAnimationFinished();
    }

    private void MarkClosed()
    {
        if (playSound && isShowing)
            SoundManager.PlaySound(SoundManager.SoundEventType.WINDOW_HIDE);
        var wasShowing = isShowing;
        isShowing = false;
        Host.Current.Get<OpenScreens>().Remove(this);
        LootAnimal.isInteractable = true;
        if (wasShowing)
            OnClosing();
    }
}
