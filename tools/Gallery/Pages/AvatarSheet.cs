/*
 * Lays out eight animal portraits on coloured squares in a grid of four columns, which makes a
 * block of 1024 by 512 units at the top left. Build sets up the managers first, because they
 * provide the shared icon renderer, then tilts its camera and renders each animal into its cell.
 */
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Gallery.Pages;

/// <summary>The rewards platform's avatars, side by side. tools/rewards-pictures cuts them out.</summary>
public static class AvatarSheet
{
    private const int CellSize = 256;

    private static readonly (string Animal, int Background)[] avatars =
    [
        ("Sailor", 0x52CDE0),
        ("Penguin", 0xFFD257),
        ("SeaOtter", 0x9BE86A),
        ("Walrus", 0x8FC4FF),
        ("Elephant", 0xFFA9B8),
        ("Wolf", 0xFFB36B),
        ("Pirate", 0x62D9B5),
        ("King", 0xB79BF2),
    ];

    public static void Build()
    {
        var canvas = Make<Canvas>("Avatars");
        Managers.Build(new SceneObject("Nobody").Transform, canvas);
        var portraits = IconRenderer.instance!;
        portraits.camera.Transform.LocalAngles = new(8, 22, 0);
        var grid = canvas.Put(Grid(4).Wide(4 * CellSize).At(Anchors.TopLeft));
        foreach (var (animal, background) in avatars)
        {
            // Spaces are ignored in the comparison, so "SeaOtter" finds "Sea Otter". A name
            // without a match throws.
            var portrait = Picture(
                    portraits.RenderIcon(AnimalModel.Of(AnimalCatalog.All.First(look => look.Name.Replace(" ", "") == animal)), null, 512),
                    300
                )
                .At(Anchors.Top, 0, -10);
            // The minimum size keeps the portrait at 300 inside a 256 cell, and clipping cuts off
            // the overhang.
            portrait.MinWidth = 300;
            portrait.MinHeight = 300;
            grid.Put(Stack(portrait)).High(CellSize).WithLook(new BoxLook { Fill = Color.Hex(background) }).Clips = true;
        }
    }
}
