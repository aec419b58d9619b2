using Driftrow.Content.Models.Animals;

namespace Driftrow.Content.MiniGames.SharkFight;

/// <summary>The player's double in the shark fight: builds the model of the active outfit, with a paddle, whenever it is shown.</summary>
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
