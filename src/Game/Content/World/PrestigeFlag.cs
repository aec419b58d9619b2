/*
 * Places a flag object at a fixed position, builds one child model per pennant and hands them to
 * PrestigeModels.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Models.Raft;

namespace Driftrow.Content.World;

/// <summary>Builds the flag at the player's start position, which shows the prestige level.</summary>
internal static class PrestigeFlag
{
    private static readonly Vector3 flagPosition = new(9.95f, 0, -5.9f);

    public static void Build()
    {
        var flag = new SceneObject("Flag") { Transform = { LocalPosition = flagPosition } };
        // This order carries over to modelsForPrestige, and each method's name becomes its model's
        // name, such as "First".
        Action<MeshBuilder>[] pennants = [Pennants.First, Pennants.Second, Pennants.Third];
        flag.Add<PrestigeModels>(m =>
            m.modelsForPrestige = [
                .. pennants.Select(pennant => Shape.CreateObject(pennant.Method.Name, Shape.Of(pennant), flag.Transform)),
            ]
        );
    }
}
