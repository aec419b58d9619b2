/*
 * Turns an AnimalLook into a scene object with one child per body part, empty attachment points
 * and the shared animator. Of only wraps this work in a template whose factory calls Build, and
 * Build takes its meshes from GetParts, which caches them. Prepare fills the same cache early,
 * which helps only if it gets the same tessellation as the later Of.
 */
namespace Driftrow.Content.Models.Animals;

/// <summary>Builds an animal as a tree of parts with an animator that moves them.</summary>
public static class AnimalModel
{
    /// <summary>The reduced tessellation for helpers, which are numerous and small on screen.</summary>
    public const float LowTessellation = 0.67f;

    public static Template Of(AnimalLook animal, float tessellation = 1) => new(animal.Name, () => Build(animal, tessellation));

    /// <summary>Builds and caches an animal's meshes ahead of their first use.</summary>
    public static void Prepare(AnimalLook animal, float tessellation = 1) => GetParts(animal, tessellation);

    /// <summary>
    /// The key holds the name and not the whole look, so two looks with one name would share
    /// meshes. A copy made by "with" therefore needs its own Name.
    /// </summary>
    private static IReadOnlyList<AnimalPart> GetParts(AnimalLook animal, float tessellation) =>
        MeshCache.Get((animal.Name, tessellation), () => AnimalParts.Of(animal, tessellation));

    private static SceneObject Build(AnimalLook animal, float tessellation)
    {
        var model = new SceneObject(animal.Name);
        var objects = new Dictionary<string, Transform> { [""] = model.Transform };
        // Parents must come before their children in the list, because the lookup of part.Parent
        // throws for a name that isn't added yet. The empty name stands for the root.
        foreach (var part in GetParts(animal, tessellation))
        {
            var item = AddChild(part.Name, objects[part.Parent], part.Position, part.Angles);
            item.Object.Add<MeshRenderer>(r => r.Mesh = part.Mesh);
            objects.Add(part.Name, item);
        }

        AddChild(PartNames.GripRight, objects[PartNames.HandRight], new Vector3(0, -0.4f, 0.08f));
        AddChild(PartNames.GripLeft, objects[PartNames.HandLeft], new Vector3(0, -0.4f, 0.08f));
        AddChild(PartNames.Crown, objects[PartNames.Head], animal.Head.PointAt(0, 90));
        AddChild(PartNames.Back, objects[PartNames.Body], animal.Body.PointAt(yaw: 180, pitch: 40, lift: 0.1f));
        model.Add<Animator>(a => a.Controller = AnimalStates.Controller);
        return model;
    }

    private static Transform AddChild(string name, Transform parent, Vector3 position, Vector3 angles = default)
    {
        var child = new SceneObject(name, parent).Transform;
        child.LocalPosition = position;
        child.LocalAngles = angles;
        return child;
    }
}
