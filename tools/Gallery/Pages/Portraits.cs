/*
 * Renders an icon for each ResourceManager.Type value and lays the icons out five to a row in a
 * centred panel, reading IconRenderer.instance only after Managers.Build has set up the managers
 * on the same canvas.
 */
using Driftrow.Content.Models.Items;
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Ui;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Gallery.Pages;

/// <summary>The resource icons that the game renders for its UI.</summary>
public static class Portraits
{
    public static void Build()
    {
        var canvas = Make<Canvas>("Portraits");
        Managers.Build(new SceneObject("Nobody").Transform, canvas);
        var grid = Grid(5).Spaced(20);
        foreach (var type in Enum.GetValues<ResourceManager.Type>())
        {
            grid.Put(Picture(IconRenderer.instance!.RenderIcon(ItemCatalog.Of(type), null, 256), 180));
        }

        canvas.Put(Column(grid)).WithLook(Style.Panel).Padded(40).At(Anchors.Center);
    }
}
