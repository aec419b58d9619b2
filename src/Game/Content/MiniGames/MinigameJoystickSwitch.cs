namespace Driftrow.Content.MiniGames;

/// <summary>Disables the joystick during mini-games, except for cooking, where it tilts the pan.</summary>
internal sealed class MinigameJoystickSwitch : Component
{
    public SimpleUIJoystick Joystick { get; set; } = null!;

    private bool isDisabled;

    protected override void OnLateFrame()
    {
        var shouldDisable =
            RaftMinigameManager.instance?.activeMinigame?.id is not (null or RaftMinigame.ID.COOKING or RaftMinigame.ID.COOKING_2);
        if (shouldDisable == isDisabled)
            return;
        isDisabled = shouldDisable;
        Joystick.Enabled = !shouldDisable;
    }
}
