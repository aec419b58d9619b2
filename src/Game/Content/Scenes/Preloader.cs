using System.IO;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Items;
using Driftrow.Content.Tables;
using Driftrow.Content.World;
using Driftrow.Widgets;

namespace Driftrow.Content.Scenes;

/// <summary>
/// Builds the game scene's meshes and loads its icons during the launch, a few per frame, so that the scene loads quickly. Anything not
/// ready by then is built on first use.
/// </summary>
internal sealed class Preloader : Component
{
    private const double SecondsPerFrame = 0.012;

    /// <summary>
    /// The minimum gap between work slices, so that only the first of several fixed steps in one rendered frame does work.
    /// </summary>
    private const double MinGapSeconds = 0.005;

    private readonly Queue<Action> work = [];
    private double lastSliceEnd;

    protected override void OnCreated()
    {
        foreach (var look in AnimalCatalog.Helpers.Values.Prepend(AnimalCatalog.Sailor))
        {
            work.Enqueue(() => AnimalModel.Prepare(look));
            work.Enqueue(() => AnimalModel.Prepare(look, AnimalModel.LowTessellation));
        }

        var icons = Path.Combine(Host.Current.Platform.Folders.Assets, "icons");
        foreach (var icon in Directory.Exists(icons) ? Directory.GetFiles(icons, "*.webp") : [])
            work.Enqueue(() => Icons.Of(Path.GetFileNameWithoutExtension(icon)));
        work.Enqueue(PrepareWorld);
        foreach (var look in QuestVisitors.All.Values)
            work.Enqueue(() => AnimalModel.Prepare(look));
        foreach (var step in MiniGames.Reef.WarmUpSteps)
            work.Enqueue(step);
    }

    private void PrepareWorld()
    {
        try
        {
            var tables = WorldTables.Current;
            foreach (var row in tables.Resources)
                work.Enqueue(() => ItemCatalog.Mesh(row.Resource));
            foreach (var tile in tables.TilesOf(tables.Rafts[0]))
                work.Enqueue(() => TileContent.Prepare(tile));
        }
        catch (TableException)
        {
            // The game scene loads the tables again and reports the error.
        }
    }

    protected override void OnFrame()
    {
        var start = Clock.PreciseSeconds;
        if (start < lastSliceEnd + MinGapSeconds)
            return;
        while (Clock.PreciseSeconds <= start + SecondsPerFrame && work.TryDequeue(out var next))
            next();
        lastSliceEnd = Clock.PreciseSeconds;
    }
}
