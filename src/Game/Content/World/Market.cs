using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Huts;
using Driftrow.Content.Motions;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using Colors = SaleBuilding.ShopColors;

namespace Driftrow.Content.World;

/// <summary>Builds a market stall, with its keeper behind the counter.</summary>
public static class Market
{
    private const float CounterHeight = 1.12f;

    private static readonly (Colors Name, Color Color)[] shopColors =
    [
        (Colors.RED, Palette.Red),
        (Colors.BLUE, Palette.Blue),
        (Colors.PURPLE, Palette.Purple),
        (Colors.PINK, Palette.Pink),
    ];

    private static readonly AnimalLook keeper = AnimalCatalog.Sailor with
    {
        Name = "Keeper",
        Fur = Color.Hex(0xC99A72),
        BodyFeatures = [Coats.Belly()],
        HeadFeatures =
        [
            Faces.Mask(Palette.White, width: 36, height: 20, pitch: -16),
            Faces.Eyes(),
            Faces.Cheeks(),
            Faces.Nose,
            Ears.Round(),
            Clothing.CookHat,
        ],
    };

    /// <param name="floor">The active model of the tile.</param>
    /// <param name="name">The display name, shown before the word "Market".</param>
    /// <param name="color">The colour of the awning and of the keeper's scarf.</param>
    /// <param name="goods">The one to three resources that the market buys.</param>
    public static SaleBuilding Build(Transform floor, string name, Colors color, params ReadOnlySpan<ResourceManager.Type> goods)
    {
        var hut = new SceneObject($"{name} Market", floor);
        var house = HutFrame.BuildHouse(
            hut.Transform,
            0,
            new Box(new(-1.6f, 0, -1.6f), new(1.6f, 3, 1.1f)),
            Stall.Frame,
            Stall.Cloth,
            Stall.Coin
        );
        house.Object.Add<OcclusionFade>(static v => v.Depth = 2.6f);
        HutFrame.BuildDoorZone(hut.Transform, "coin");
        List<ResourceManager.Type> accepted = [.. goods];
        return hut.Add<SaleBuilding>(sale =>
        {
            sale.DisplayName = name;
            sale.shopcolor = color;
            sale.acceptedResources = accepted;
            var model = house.Transform.Find("Model")!;
            sale.shopMesh = model.Find(nameof(Stall.Cloth))!.Object.Get<MeshRenderer>();
            sale.shopMetalMesh = model.Find(nameof(Stall.Coin))!.Object.Get<MeshRenderer>();
            sale.characterMesh = BuildKeeper(model);
            sale.colorData = [.. shopColors.Select(static paint => CreateColorData(paint.Name, paint.Color))];
            sale.dynamicItemPoints = [.. new[] { -1, 0, 1 }.Select(x => CreatePoint(model, new Vector3(x * 0.95f, CounterHeight, -1.25f)))];
            sale.playerWarpPos = CreatePoint(hut.Transform, new Vector3(0, 0, -1.4f));
            sale.affordablePrompt = HutFrame.BuildAffordableSign(hut.Transform);
            sale.singleResourceLayout = BuildIconSign(hut.Transform, 1);
            sale.doubleResourceLayout = BuildIconSign(hut.Transform, 2);
            sale.tripleResourceLayout = BuildIconSign(hut.Transform, 3);
            sale.dynamicItemRotation = new Vector3(0, 25, 0);
            sale.onSold.AddPersistent(_ => house.Play(HutStates.Work, at: 0));
            sale.leftSaleBoard = PriceBoard.Build(sale, -1);
            sale.rightSaleBoard = PriceBoard.Build(sale, 1);
        });
    }

    private static SaleBuilding.ShopColorData CreateColorData(Colors name, Color color) =>
        new()
        {
            shopColor = name,
            shopMaterial = new Material(color),
            characterMaterial = new Material(color),
            shopMaterialMetal = new Material(),
        };

    /// <summary>Builds the keeper and returns the renderer of its scarf, which gets the shop's colour.</summary>
    private static MeshRenderer BuildKeeper(Transform stall)
    {
        var animal = AnimalModel.Of(keeper, AnimalModel.LowTessellation).Build(stall);
        // Low enough that the hat stays under the awning when the keeper breathes in; the counter hides the feet.
        animal.Transform.LocalPosition = new Vector3(0, 0.1f, 0.1f);
        animal.Transform.LocalRotation = Angles.Yaw(180);
        var scarf = MeshCache.Get("keeper's scarf", () => Shape.Of(mesh => Clothing.Scarf(Color.White)(mesh, keeper)));
        return Shape.CreateObject("Scarf", scarf, animal.Transform.Find(PartNames.Body)).Get<MeshRenderer>()!;
    }

    /// <summary>Builds the counter sign with the given number of icon slots.</summary>
    private static SceneObject BuildIconSign(Transform hut, int count)
    {
        var row = Row([.. Enumerable.Range(0, count).Select(static _ => Picture(null, 58))]).WithLook(Style.Pill).Padded((16, 3)).Spaced(6);
        var sign = Widget.Sign(hut, new Vector3(0, 0.5f, -0.8f), row);
        sign.Object.Name = $"Icons {count}";
        // Hide the sign at close range, where it would cover the player.
        sign.Object.Add<VisibleInRange>(static s => s.MinDistance = 1.9f);
        row.Object.SetActive(false);
        return row.Object;
    }

    private static Transform CreatePoint(Transform parent, Vector3 position) =>
        new SceneObject("Place", parent) { Transform = { LocalPosition = position } }.Transform;
}
