/// <summary>
/// Registers a rewards screen with the game's <see cref="OpenScreens"/> while the panel it is attached to is active. The back key presses
/// the visible button named "Close".
/// </summary>
public sealed class RewardsPanel : UIBaseScreen
{
    /// <summary>Whether only the player may close the screen; the game never closes it automatically.</summary>
    public bool needsAnswer;

    public static bool IsAnyOpen => Host.Current.Get<OpenScreens>().Contains<RewardsPanel>();

    public override bool NeedsAnswer => needsAnswer;

    public override void Hide() => backButton.OrNull()?.Click();

    protected override void OnCreated()
    {
        anim = Get<Animator>();
        coversGame = true;
    }

    protected override void OnEnabled()
    {
        Host.Current.Get<OpenScreens>().Add(this);
        FindBackButton();
        anim?.Play("Show", at: 0);
        if (playSound)
            SoundManager.PlaySound(SoundManager.SoundEventType.WINDOW_SHOW);
    }

    protected override void OnLateFrame() => FindBackButton();

    protected override void OnDisabled()
    {
        Host.Current.Get<OpenScreens>().Remove(this);
        if (playSound && this.IsAlive())
            SoundManager.PlaySound(SoundManager.SoundEventType.WINDOW_HIDE);
    }

    private void FindBackButton()
    {
        if (backButton is not { IsActiveAndEnabled: true })
            backButton = GetAllInChildren<Button>().Find(static button => button.Object.Name == "Close") ?? backButton;
    }
}
