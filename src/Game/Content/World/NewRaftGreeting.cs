using Driftrow.Content.Scenes;

namespace Driftrow.Content.World;

/// <summary>After a prestige, closes the map of the old raft and welcomes the player on the new one.</summary>
internal sealed class NewRaftGreeting : Component
{
    /// <summary>Seconds until the camera has come down.</summary>
    private const float Delay = 0.8f;

    private const float SpeechSeconds = 5;

    protected override void OnCreated() => PrestigeManager.onPrestige.Add(OnPrestige);

    protected override void OnDestroyed() => PrestigeManager.onPrestige.Remove(OnPrestige);

    private void OnPrestige()
    {
        if (UIMapScreen.instance is { isVisible: true } map)
            map.HideInstant();
        OpeningCameraMove.Begin();
        this.After(Delay, Greet);
    }

    private static void Greet()
    {
        if (Player.instance is not { } player || PrestigeManager.instance is not { } manager)
            return;
        player.Transform.LocalRotation = Angles.Yaw(200);
        FXManager.MakeConfetti(player.Transform.Position);
        SoundManager.PlayClip("win");
        var name = manager.prestigeDisplayNames[PrestigeManager.prestigeAmount];
        player.thoughts?.Show(
            $"Welcome to {name}! Everything sells for twice as much here.",
            force: true,
            SpeechSeconds,
            CharacterDialog.DialogType.SPEECH
        );
    }
}
