using System.IO;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Items;
using Driftrow.Widgets;

namespace Driftrow.Content.Scenes;

/// <summary>
/// Makes what the game scene will soon ask for, a little in each frame of the launch, so that the scene itself is there in
/// a moment. What is not ready by then is made when it is needed.
/// </summary>
internal sealed class Preparation : Component
{
    private const double SecondsPerFrame = 0.012;

    private readonly Queue<Action> work = [];

    protected override void OnCreated()
    {
        foreach (var look in AnimalCatalog.Helpers.Prepend(AnimalCatalog.Sailor))
        {
            work.Enqueue(() => AnimalModel.Prepare(look));
            work.Enqueue(() => AnimalModel.Prepare(look, AnimalModel.Coarse));
        }

        var icons = Path.Combine(Host.Current.Borders.Folders.Assets, "icons");
        foreach (var icon in Directory.Exists(icons) ? Directory.GetFiles(icons, "*.webp") : []) work.Enqueue(() => Icons.Of(Path.GetFileNameWithoutExtension(icon)));
        foreach (var item in Enum.GetValues<ResourceManager.Type>()) work.Enqueue(() => ItemCatalog.Mesh(item));
    }

    protected override void OnFrame()
    {
        var end = Clock.Precise + SecondsPerFrame;
        while (Clock.Precise <= end && work.TryDequeue(out var next)) next();
    }
}
