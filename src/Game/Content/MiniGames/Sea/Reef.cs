using Driftrow.Content.Models;

namespace Driftrow.Content.MiniGames;

/// <summary>The scenery under the float, built when its game is first played. Only the underwater camera renders it.</summary>
internal sealed class Reef : Component
{
    /// <summary>
    /// The number of stacked sections. The deepest dive reaches a depth of about 170, and the camera sees well below that.
    /// </summary>
    private const int Sections = 12;
    private const int Variants = 3;

    /// <summary>A rock with coral on it.</summary>
    public static Template Scenery { get; } = new("Ledge", static () => Piece("Ledge", Props.Mesh(ReefModels.Ledge), null).Object);

    /// <summary>Actions that build the meshes, so that the loading screen can cache them before the first game.</summary>
    public static IEnumerable<Action> WarmUpSteps =>
        Enumerable.Range(0, Variants).Select(static variant => (Action)(() => Section(variant)));

    protected override void OnCreated()
    {
        Piece("Surface", Props.Mesh(ReefModels.Surface), Transform);
        Piece("Backdrop", Props.Mesh(ReefModels.Backdrop), Transform);
        Piece("Light Shafts", Props.Mesh(ReefModels.LightShafts), Transform).Material = new Material
        {
            IsUnlit = true,
            IsTransparent = true,
        };
        for (var i = 0; i < Sections; i++)
        {
            Piece("Section", Section(i % Variants), Transform).Transform.LocalPosition = new Vector3(
                0,
                -3 - (i * ReefModels.SectionHeight),
                0
            );
        }
    }

    private static MeshData Section(int variant) =>
        MeshCache.Get((typeof(Reef), variant), () => Shape.Of(ReefModels.Section, seed: variant + 1));

    private static MeshRenderer Piece(string name, MeshData mesh, Transform? parent) =>
        new SceneObject(name, parent) { Layer = Layers.Of("UnderWater") }.Add<MeshRenderer>(r =>
        {
            r.Mesh = mesh;
            r.CastsShadow = false;
        });
}
