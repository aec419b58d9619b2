namespace Driftrow.Content.MiniGames;

/// <summary>Disables the joystick during mini-games, except for cooking, where it tilts the pan.</summary>
internal sealed class MinigameJoystickSwitch : Component
{
    private RaftMinigame? activeMinigame;

    public SimpleUIJoystick Joystick { get; set; } = null!;

    protected override void OnLateFrame()
    {
        if (RaftMinigameManager.instance?.activeMinigame == activeMinigame)
            return;
        activeMinigame = RaftMinigameManager.instance?.activeMinigame;
        Joystick.Enabled = activeMinigame == null || MinigameCatalog.Of(activeMinigame.id) is Cooking.CookingContent;
    }
}
