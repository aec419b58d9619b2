/*
 * Places a flag at a fixed point and gives its PrestigeModels component three pennant models.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Models.Raft;

namespace Driftrow.Content.World;

/// <summary>What stands where the player begins, on every raft.</summary>
internal static class Landing
{
    private static readonly Vector3 flagPlace = new(9.95f, 0, -5.9f);

    public static void Build()
    {
        var flag = new SceneObject("Flag") { Transform = { LocalPosition = flagPlace } };
        // The order here becomes the order of modelsForPrestige, so moving an entry changes which
        // pennant has which index.
        Action<MeshBuilder>[] pennants = [Pennants.First, Pennants.Second, Pennants.Third];
        flag.Add<PrestigeModels>(m =>
            m.modelsForPrestige = [.. pennants.Select(pennant => Shape.Show(pennant.Method.Name, Shape.Of(pennant), flag.Transform))]
        );
    }
}
