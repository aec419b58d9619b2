/// <summary>The base of every screen: a panel shown and hidden by the states "Show", "Hide" and "Idle" of an animator.</summary>
public class UIBaseScreen : Component
{
    /// <summary>What is seen of the screen. Made switched on, so that its buttons are found before it is hidden.</summary>
    public SceneObject panel = null!;
    public bool startHidden = true;
    public bool playSound = true;

    /// <summary>It belongs to the game's picture, as the HUD does, and does not count as an open screen.</summary>
    public bool isPartOfPicture;

    /// <summary>The game behind it can't be played.</summary>
    public bool coversGame;

    /// <summary>Whether the HUD fades away while the screen is open.</summary>
    public bool hidesHud = true;

    /// <summary>The way out that the back key takes: the button that closes or declines.</summary>
    public Button? backButton;

    protected Animator? anim;
    protected List<Button> _buttons = [];
    protected Action? showCallback;
    protected Action? hideCallback;
    protected bool isShowing;

    public bool isVisible => panel.ActiveSelf;

    /// <summary>Whether the phone shows it above the game, as it does an ad or the consent question.</summary>
    public bool IsSystemView => GetInParents<Canvas>() is { SortOrder: >= Canvas.SystemViewOrder };

    /// <summary>Whether it stays open until the player has answered it, whatever begins meanwhile.</summary>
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

    /// <summary>Hides without a movement; a hide callback keeps waiting for the next full hide.</summary>
    public virtual void HideInstant()
    {
        anim?.Play("Idle", at: 0);
        Leave();
        panel.SetActive(false);
    }

    /// <summary>Called by the last moment of the hide clip.</summary>
    public virtual void OnHideAnimationFinished()
    {
        panel.SetActive(false);
        Callback.RunOnce(ref hideCallback);
    }

    /// <summary>Called by the last moment of the show clip.</summary>
    public virtual void OnShowAnimationFinished() => Callback.RunOnce(ref showCallback);

    /// <summary>Switches the buttons that were active when the screen was created.</summary>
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
    /// The screen begins to leave, whoever sent it away. Undo here what showing it did to the game: it runs once for each time
    /// the screen was shown.
    /// </summary>
    protected virtual void OnLeaving() { }

    private void Open()
    {
        isShowing = true;
        if (!isPartOfPicture)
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
        Leave();
        if (anim == null)
            OnHideAnimationFinished();
    }

    private void Leave()
    {
        if (playSound && isShowing)
            SoundManager.PlaySound(SoundManager.SoundEventType.WINDOW_HIDE);
        var wasShowing = isShowing;
        isShowing = false;
        Host.Current.Get<OpenScreens>().Remove(this);
        LootAnimal.isInteractable = true;
        if (wasShowing)
            OnLeaving();
    }
}
