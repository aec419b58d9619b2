/*
 * Sets up the managers for sharks and loot animals, and describes how a loot animal is put
 * together. Build hands each manager its templates. Both loot looks are recoloured or renamed
 * copies of catalogue helpers, which Loot turns into templates that differ in look and way of
 * moving.
 */
using Driftrow.Content.Events;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.Building;

namespace Driftrow.Content.World;

/// <summary>Who comes to the raft uninvited: sharks, and animals with something to give.</summary>
internal static class Visitors
{
    private const float LootReach = 1.1f;

    /// <summary>
    /// Single throws unless exactly one helper has this name, so renaming it in the catalogue
    /// breaks this class's initialisation. The copy made by "with" leaves the helper itself
    /// unchanged.
    /// </summary>
    private static readonly AnimalLook albatross = AnimalCatalog.Helpers.Single(static h => h.Name == "Pelican") with { Name = "Golden Albatross", Fur = Palette.Gold, Belly = Palette.Cream };
    private static readonly AnimalLook turtle = AnimalCatalog.Helpers.Single(static h => h.Name == "Snapping Turtle") with { Name = "Lucky Turtle" };

    public static void Build()
    {
        new SceneObject("Sharks").Add<SharkAttackManager>(static m => m.sharkTemplate = SharkVisit.Shark);
        new SceneObject("Loot").Add<LootAnimalManager>(static m => m.lootAnimals =
        [
            new() { animal = Loot(albatross, LootAnimal.MovementType.WANDER) },
            new() { animal = Loot(turtle, LootAnimal.MovementType.FOLLOW) },
        ]);
    }

    /// <summary>
    /// The function runs when the template is built, so each animal gets its own agent and gift
    /// sign.
    /// </summary>
    private static Template Loot(AnimalLook look, LootAnimal.MovementType way) => new(look.Name, () =>
    {
        var animal = new SceneObject(look.Name) { Layer = Layers.Of("Zone") };
        // A trigger, so the animal notices contact within this radius without blocking the way.
        animal.Add<CircleCollider>(static c => (c.IsTrigger, c.Radius) = (true, LootReach));
        var agent = animal.Add<WalkAgent>();
        var gift = Widget.Sign(animal.Transform, new Vector3(0, 2, 0), Picture(Icons.Of("gift"), 110));
        return animal.Add<LootAnimal>(a =>
        {
            (a.animalName, a.movementType, a.agent) = (look.Name, way, agent);
            (a.animalTemplate, a.idleAnim, a.moveAnim) = (AnimalModel.Of(look), AnimalStates.Victory, AnimalStates.Walk);
            (a.locationMarkerIcon, a.locationMarkerColor) = (Icons.Of("gift"), Palette.Gold);
            (a.worldUI, a.lifeTime) = (gift.Object, 20);
        }).Object;
    });
}
