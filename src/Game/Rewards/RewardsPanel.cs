/// <summary>
/// Gives a rewards screen its place among the game's open screens. It stands on the screen's panel and counts as open for
/// as long as that is active. The back key presses whichever button named "Close" is showing.
/// </summary>
public sealed class RewardsPanel : UIBaseScreen
{
    /// <summary>Only the player closes it.</summary>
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
