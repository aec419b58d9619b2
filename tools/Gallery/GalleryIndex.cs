using System.Numerics;
using System.Reflection;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Animation;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;

namespace Driftrow.Gallery;

/// <summary>
/// Discovers the gallery's entries, so that none has to be registered: the game's scenes and animals, and by reflection the public recipes
/// of its content and the gallery's own pages. A recipe is a static method that draws into a mesh, or that returns an object, a template or
/// a UI element, and has no other required arguments. A page is a static void method that builds a whole scene.
/// </summary>
internal static class GalleryIndex
{
    private const string ContentNamespace = "Driftrow.Content";
    private const string PageNamespace = "Driftrow.Gallery.Pages";

    public static List<GalleryEntry> Discover()
    {
        SceneCatalog.Register();
        Content.Kits.KitCatalog.Register();
        var paths = Host.Current.Scenes.Paths.ToList();
        return
        [
            .. paths.Select(path => new GalleryEntry(GalleryEntryKind.Scene, path, () => Scenes.Load(path))),
            .. MethodsIn(typeof(GalleryIndex).Assembly, PageNamespace).Select(Page),
            .. MethodsIn(typeof(Shape).Assembly, ContentNamespace)
                .Select(FromRecipe)
                .OfType<GalleryEntry>()
                .OrderBy(e => e.Kind)
                .ThenBy(e => e.Name, StringComparer.Ordinal),
            .. AnimalCatalog.All.Select(Animal),
            .. AnimalStates.Controller.Layers[0].States.Skip(1).Select(state => Animation(AnimalCatalog.Sailor, state.Name)),
        ];
    }

    public static GalleryEntry? Find(List<GalleryEntry> all, string name)
    {
        var match = all.Find(e => e.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        if (match != null || name.Split(':') is not [var animal, var state])
            return match;
        return AnimalCatalog.All.FirstOrDefault(look => look.Name.Equals(animal, StringComparison.OrdinalIgnoreCase)) is { } found
            ? Animation(found, state)
            : null;
    }

    private static IEnumerable<MethodInfo> MethodsIn(Assembly assembly, string namespacePrefix) =>
        from type in assembly.GetTypes()
        where type.IsPublic && type.Namespace?.StartsWith(namespacePrefix, StringComparison.Ordinal) == true
        from method in type.GetMethods(BindingFlags.Public | BindingFlags.Static)
        select method;

    private static string NameOf(MethodInfo method) =>
        method.Name == "Build" ? method.DeclaringType!.Name : $"{method.DeclaringType!.Name}.{method.Name}";

    /// <summary>
    /// Creates a page's entry. The page's class may declare a constant <c>Seconds</c> as the minimum delay of its screenshot.
    /// </summary>
    private static GalleryEntry Page(MethodInfo page) =>
        new(
            GalleryEntryKind.Scene,
            NameOf(page),
            () => page.Invoke(null, BindingFlags.DoNotWrapExceptions, null, null, null),
            page.DeclaringType!.GetField("Seconds")?.GetRawConstantValue() as double? ?? 0
        );

    private static GalleryEntry? FromRecipe(MethodInfo method)
    {
        if (method.IsSpecialName || method.IsGenericMethod)
            return null;
        var parameters = method.GetParameters();
        var drawsMesh = parameters.FirstOrDefault()?.ParameterType == typeof(MeshBuilder) && method.ReturnType == typeof(void);
        if (parameters.Skip(drawsMesh ? 1 : 0).Any(p => !p.HasDefaultValue))
            return null;
        var name = NameOf(method);
        var rest = parameters.Skip(drawsMesh ? 1 : 0).Select(p => p.DefaultValue).ToArray();
        if (drawsMesh)
            return Model(name, () => Shape.CreateObject(name, Shape.Of(mesh => Call([mesh, .. rest]))));
        if (method.ReturnType == typeof(Template))
            return Model(name, () => ((Template)Call(rest)!).Build());
        if (method.ReturnType == typeof(SceneObject))
            return Model(name, () => (SceneObject)Call(rest)!);
        return typeof(UiElement).IsAssignableFrom(method.ReturnType)
            ? new GalleryEntry(GalleryEntryKind.Interface, name, () => PreviewScene.ShowElement((UiElement)Call(rest)!))
            : null;

        object? Call(object?[] arguments) => method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }

    private static GalleryEntry Model(string name, Func<SceneObject> build) =>
        new(GalleryEntryKind.Model, name, () => PreviewScene.ShowModel(build()));

    private static GalleryEntry Animal(AnimalLook look) => Model(look.Name, () => AnimalAt(look, Vector3.Zero, null));

    /// <summary>Creates an entry with four animals at staggered phases, so that one screenshot shows the whole animation.</summary>
    private static GalleryEntry Animation(AnimalLook look, string state) =>
        new(
            GalleryEntryKind.Animation,
            $"{look.Name}:{state}",
            () =>
            {
                var group = new SceneObject("Animals");
                foreach (var (i, x, z) in new[] { (0, -1.1f, 1.4f), (1, 1.1f, 1.4f), (2, -1.1f, -1.4f), (3, 1.1f, -1.4f) })
                {
                    var animal = AnimalAt(look, new Vector3(x, 0, z), group.Transform);
                    var animator = animal.Get<Animator>()!;
                    animator.SimulatedGroundSpeed = 4;
                    animator.Play(state, at: i / 4f);
                }

                PreviewScene.ShowModel(group);
            }
        );

    /// <summary>Builds an animal and turns it towards the camera.</summary>
    private static SceneObject AnimalAt(AnimalLook look, Vector3 position, Transform? parent)
    {
        var animal = AnimalModel.Of(look).Build(parent);
        animal.Transform.LocalPosition = position;
        animal.Transform.LocalRotation = Angles.Yaw(195);
        return animal;
    }
}
