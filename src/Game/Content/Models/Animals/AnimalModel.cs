namespace Driftrow.Content.Models.Animals;

/// <summary>Builds an animal as a tree of parts with an animator that moves them.</summary>
public static class AnimalModel
{
    /// <summary>The reduced tessellation for helpers, which are numerous and small on screen.</summary>
    public const float Coarse = 0.67f;

    public static Template Of(AnimalLook animal, float fineness = 1) => new(animal.Name, () => Build(animal, fineness));

    /// <summary>Builds and caches an animal's meshes ahead of their first use.</summary>
    public static void Prepare(AnimalLook animal, float fineness = 1) => Shapes(animal, fineness);

    private static IReadOnlyList<AnimalPart> Shapes(AnimalLook animal, float fineness) =>
        MeshCache.Get((animal.Name, fineness), () => AnimalParts.Of(animal, fineness));

    private static SceneObject Build(AnimalLook animal, float fineness)
    {
        var model = new SceneObject(animal.Name);
        var objects = new Dictionary<string, Transform> { [""] = model.Transform };
        foreach (var part in Shapes(animal, fineness))
        {
            var item = Hang(part.Name, objects[part.Parent], part.Position, part.Angles);
            item.Object.Add<MeshRenderer>(r => r.Mesh = part.Mesh);
            objects.Add(part.Name, item);
        }

        Hang(PartNames.GripRight, objects[PartNames.HandRight], new Vector3(0, -0.4f, 0.08f));
        Hang(PartNames.GripLeft, objects[PartNames.HandLeft], new Vector3(0, -0.4f, 0.08f));
        Hang(PartNames.Crown, objects[PartNames.Head], animal.Head.PointAt(0, 90));
        Hang(PartNames.Back, objects[PartNames.Body], animal.Body.PointAt(yaw: 180, pitch: 40, lift: 0.1f));
        model.Add<Animator>(a => a.Controller = AnimalStates.Controller);
        return model;
    }

    private static Transform Hang(string name, Transform parent, Vector3 position, Vector3 angles = default)
    {
        var place = new SceneObject(name, parent).Transform;
        place.LocalPosition = position;
        place.LocalAngles = angles;
        return place;
    }
}
