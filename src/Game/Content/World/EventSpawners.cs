/*
 * Creates one scene object for shark attacks and one for loot animals, and hands each manager its
 * templates in the callback of Add; the loot manager also gets its overlay there, before its list
 * of animals.
 */
using Driftrow.Content.Events;

namespace Driftrow.Content.World;

/// <summary>Builds the managers that spawn sharks and loot animals.</summary>
internal static class EventSpawners
{
    public static void Build()
    {
        new SceneObject("Sharks").Add<SharkAttackManager>(static m => m.sharkTemplate = SharkTemplates.Shark);
        new SceneObject("Loot").Add<LootAnimalManager>(static m =>
        {
            LootOverlay.Build(m);
            m.lootAnimals =
            [
                new() { animal = LootVisit.Hopper },
                new() { animal = LootVisit.Follower },
                new() { animal = LootVisit.Flyer, spawninUISpace = true },
                new() { animal = LootVisit.Glider },
            ];
        });
    }
}
