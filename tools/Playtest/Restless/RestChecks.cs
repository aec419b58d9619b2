using System.Numerics;
using Code.ZPSDKControllers;
using Driftrow.Engine;

namespace Driftrow.Playtest.Restless;

/// <summary>
/// Compares the game at rest with an untouched one: once all screens are closed and every event is over, nothing that the player did may
/// have moved the sea or the camera, or have switched an event off.
/// </summary>
/// <remarks>Create it when the game scene has just started, since it notes the sea's level and the camera's view.</remarks>
internal sealed class RestChecks
{
    /// <summary>An animation ends at its start value only up to rounding.</summary>
    private const float MaxDrift = 0.01f;

    /// <summary>The deck's parts differ in height, and new tiles bounce.</summary>
    private const float MaxHeightOnDeck = 0.6f;

    private readonly float seaLevel = SeaLevel;
    private readonly Vector3 cameraOffset = CameraFollow.instance!.offset;

    private static float SeaLevel => WorldManager.instance!.Ocean.Position.Y;

    /// <summary>Returns a description of the first difference, or null.</summary>
    public string? FindProblem() => SeaProblem() ?? PlayerProblem() ?? ViewProblem() ?? SpawnerProblem();

    private string? SeaProblem() =>
        Math.Abs(SeaLevel - seaLevel) > MaxDrift ? $"the sea is at {SeaLevel:0.00} instead of {seaLevel:0.00}" : null;

    private static string? PlayerProblem()
    {
        var player = Player.instance!;
        if (player is not { IsActiveAndEnabled: true, isFrozen: false, controller.Enabled: true })
            return "the player is switched off";
        if (Math.Abs(player.Transform.Position.Y) > MaxHeightOnDeck)
            return $"the player stands at {player.Transform.Position:0.0}";
        // Gathering and repairing slow the player down.
        return player.actions!.currentActionType == CharacterActions.Action.NONE && player.speedModifier != 1
            ? $"the player walks at {player.speedModifier} times the speed"
            : null;
    }

    private string? ViewProblem()
    {
        if (Clock.Scale != 1)
            return $"the clock runs at {Clock.Scale} times the speed";
        if (BorrowedCamera.Owner is { } owner)
            return $"the camera still shows the view of {owner.Object.Name}";
        if (CameraFollow.instance!.offset != cameraOffset)
            return $"the camera is at {CameraFollow.instance.offset} from the player instead of {cameraOffset}";
        if (UIHudScreen.instance is not { isVisible: true })
            return "the HUD is hidden";
        return InventoryDisplay.isVisible ? null : "the carried goods are hidden";
    }

    private static string? SpawnerProblem()
    {
        if (!SharkAttackManager.instance!.canSpawn)
            return "no shark can come any more";
        if (!WorldManager.instance!.canDoTidalWave)
            return "no tidal wave can come any more";
        if (!UIVIPOffer.instance!.islandManager.canShow)
            return "no trip is offered any more";
        var animals = LootAnimalManager.instance!;
        return animals.canSpawnLoop && LootAnimal.isInteractable ? null : "no loot animal can be caught any more";
    }
}
