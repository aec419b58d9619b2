/*
 * Computes where the seven parts of an animal sit and draws one mesh for each. Of derives the
 * joints from the look's proportions, and Draw runs a Feature in a fresh MeshBuilder, so a shape
 * is drawn in the local space of its part. Left hands and feet reuse the right ones through Mirror
 * and Mirrored. AnimalModel looks parts up by name, so the names here must equal those in
 * PartNames, and Body must precede its children.
 */
namespace Driftrow.Content.Models.Animals;

/// <summary>Builds the body parts of an animal from its <see cref="AnimalLook"/>.</summary>
public static class AnimalParts
{
    internal const float HandAngle = 26;

    /// <param name="tessellation">1 for an animal shown close up; lower for small, numerous animals.</param>
    public static IReadOnlyList<AnimalPart> Of(AnimalLook animal, float tessellation = 1)
    {
        // The builder belongs to one part only, so that the animator can move each mesh
        // separately.
        MeshData Draw(Feature shape)
        {
            var mesh = new MeshBuilder { Smooth = true, Tessellation = tessellation };
            shape(mesh, animal);
            return mesh.Build();
        }

        // For the default size (0.64, 0.68, 0.6) the right hand sits at about (0.55, 0.95, 0.1),
        // the right foot at x = 0.27 and the tail at z = -0.55. LegLength raises only the body;
        // the feet stay at height 0.
        var body = animal.BodySize;
        var shoulders = animal.Shoulders;
        var hand = new Vector3(body.X * 0.86f, body.Y * 1.4f, 0.1f);
        var foot = new Vector3(body.X * 0.42f, 0, 0.03f);
        var tail = new Vector3(0, body.Y * 0.62f, -body.Z * 0.92f);
        return
        [
            new("Body", "", new Vector3(0, 0.05f + animal.LegLength, 0), Vector3.Zero, Draw(BodyShape)),
            new("Head", "Body", shoulders + new Vector3(0, animal.NeckLength, 0.03f), Vector3.Zero, Draw(HeadShape)),
            new("HandRight", "Body", hand, new Vector3(0, 0, HandAngle), Draw(animal.Hand)),
            new("HandLeft", "Body", Mirrored(hand), new Vector3(0, 0, -HandAngle), Draw(Mirror(animal.Hand))),
            new("FootRight", "", foot, Vector3.Zero, Draw(animal.Foot)),
            new("FootLeft", "", Mirrored(foot), Vector3.Zero, Draw(Mirror(animal.Foot))),
            new("Tail", "Body", tail, Vector3.Zero, Draw(animal.Tail)),
        ];
    }

    private static void BodyShape(MeshBuilder mesh, AnimalLook animal)
    {
        mesh.Ball(animal.Body.Center, animal.BodySize, animal.Fur, animal.Detail);
        foreach (var feature in animal.BodyFeatures)
            feature(mesh, animal);
    }

    private static void HeadShape(MeshBuilder mesh, AnimalLook animal)
    {
        mesh.Ball(animal.Head.Center, animal.HeadSize, animal.HeadFur ?? animal.Fur, animal.Detail);
        foreach (var feature in animal.HeadFeatures)
            feature(mesh, animal);
    }

    /// <summary>
    /// Flips the shape on X around the part's own origin. The joint itself is flipped separately by
    /// Mirrored, and the rest angle by its sign.
    /// </summary>
    private static Feature Mirror(Feature feature) =>
        (mesh, animal) =>
        {
            using (mesh.At(Vector3.Zero, scale: new Vector3(-1, 1, 1)))
                feature(mesh, animal);
        };

    private static Vector3 Mirrored(Vector3 position) => position with { X = -position.X };
}
