using Driftrow.Content.Models.Huts;

namespace Driftrow.Content.World;

/// <summary>Builds the skin shop, the boost shop and the speedy bar.</summary>
internal static class Shops
{
    /// <summary>How long the player must stand at the door, so that walking past does not open the menu.</summary>
    private const float ActivationSeconds = 0.8f;

    private static readonly Box walls = new(new Vector3(-1.6f, 0, -1.3f), new Vector3(1.6f, 3, 1.5f));

    /// <summary>The shops' build methods, keyed by the name used in the tile tables.</summary>
    public static IReadOnlyDictionary<string, Action<Transform>> Builders { get; } =
        new Dictionary<string, Action<Transform>>
        {
            ["skins"] = BuildSkinShop,
            ["boosts"] = BuildBoostShop,
            ["bar"] = BuildBar,
        };

    private static void BuildSkinShop(Transform floor)
    {
        var shop = BuildShop<Building>(floor, "Skin Shop", Huts.Skins);
        OpenOnClick(shop, static () => UIShop.instance, static () => UIShop.instance?.Show());
        HutFrame
            .BuildDoorZone<TriggerCustomAction>(shop.Transform, "star")
            .With(static zone =>
            {
                zone.triggerActivationTime = ActivationSeconds;
                zone.actionEnter.AddPersistent(static () => UIShop.instance?.Show());
                zone.actionExit.AddPersistent(static () => UIShop.instance?.Hide());
            });
        shop.Object.Add<ShopBuilding>();
    }

    private static void BuildBoostShop(Transform floor)
    {
        var shop = BuildShop<Building>(floor, "Boost Shop", Huts.Boosts);
        OpenOnClick(shop, static () => UIBoostShopScreen.instance, static () => UIBoostShopScreen.instance?.Show());
        HutFrame.BuildDoorZone<TriggerBoostMenu>(shop.Transform, "lightning");
        BoostShopKeeper.Build(shop.Transform);
    }

    private static void BuildBar(Transform floor)
    {
        var bar = BuildShop<SpeedyBarBuilding>(floor, "Speedy Bar", Huts.SpeedyBar);
        OpenOnClick(bar, static () => UIMoraleBoost.instance, bar.OnEnterTrigger);
        HutFrame
            .BuildDoorZone<TriggerCustomAction>(bar.Transform, "coin")
            .With(zone =>
            {
                zone.triggerActivationTime = ActivationSeconds;
                zone.actionEnter.AddPersistent(bar.OnEnterTrigger);
                zone.actionExit.AddPersistent(bar.OnExitTrigger);
            });
    }

    private static T BuildShop<T>(Transform floor, string name, Action<MeshBuilder> model)
        where T : Building, new()
    {
        var shop = new SceneObject(name, floor);
        HutFrame.BuildHouse(shop.Transform, 0, walls, model).Object.Add<OcclusionFade>();
        return shop.Add<T>();
    }

    /// <summary>Makes a click on the shop open its screen, as for all other huts.</summary>
    private static void OpenOnClick(Building shop, Func<UIBaseScreen?> screen, Action open) =>
        shop.segment!.onClick.AddPersistent(() =>
        {
            if (screen() is { isVisible: false })
                open();
        });
}
