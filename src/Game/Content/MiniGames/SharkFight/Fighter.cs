using Driftrow.Content.Models.Animals;

namespace Driftrow.Content.MiniGames.SharkFight;

/// <summary>
/// The player's character in the shark fight. Rebuilds the current outfit's model, with a paddle, whenever it is enabled.
/// </summary>
internal sealed class Fighter : Component
{
    private SceneObject? model;

    protected override void OnEnabled()
    {
        Engine.Scenes.Destroy(model);

        // The animator on this object poses the model.
        model = AnimalModel.Of(OutfitTint.PlayerLook).Build(Transform, static built => built.Get<Animator>()!.Controller = null);
        var grip = model.Transform.Find($"{PartNames.Body}/{PartNames.HandRight}/{PartNames.GripRight}");
        Props.Model("Paddle", SharkFightModels.Paddle, grip, angles: new Vector3(95, -25, 0));
    }
}
