/*
 * Builds the wardrobe screen and the small 3D scene that it shows. The stage's camera renders into
 * a texture, Mirror displays that texture between the arrows, and a ShopManager on the stage holds
 * one doll template per character. Build then hands the finished controls to UIShop, which the
 * arrow and close buttons call back into. Those callbacks capture a variable that is filled only
 * after the panel exists, so none of them may run before Build has assigned it.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using Driftrow.Widgets;
using static CharacterManager;
using static Driftrow.Engine.Ui.Building;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>The wardrobe: a stage with the character on it, its skins in a row, and one button for the chosen one.</summary>
public static class SkinShop
{
    /// <summary>
    /// The texture is square because Mirror shows it in a square view of 620 by 620; with unequal
    /// sides the character would look stretched.
    /// </summary>
    private const int StageResolution = 900;

    /// <summary>High above the world, which stays out of the picture.</summary>
    private static readonly Vector3 stagePlace = new(0, 700, 0);

    /// <summary>
    /// Seen behind the character, because the stage camera clears to a fully transparent colour.
    /// </summary>
    private static readonly BoxLook backcloth = new() { Top = Color.Hex(0xBDEFF2), Bottom = Color.Hex(0xFFF1D8), Radius = 40, BorderWidth = 5, BorderColor = Color.Hex(0xF3D3A0) };

    /// <summary>
    /// Makes one skin card for the row. The lock cover, badge and hand start hidden, and UIShopItem
    /// receives references to them so that it can show them per skin.
    /// </summary>
    private static readonly Template item = new("Skin", static () =>
    {
        var card = Button(ButtonLook.Bare, null).Sized(196, 196).Padded(0).Dressed(Style.Card);
        // Free arrangement lets the cover, badge and hand overlap the icon at their anchors
        // instead of being laid out beside it.
        card.Arrange = Arrangement.Free;
        var icon = card.Put(Picture(null, 168));
        var locked = card.Put(Stack(Picture(Icons.Of("lock"), 90)).Dressed(Style.Card with { Fill = Style.Cream.WithAlpha(0.7f) })).Filling().Hidden();
        var badge = card.Put(Badge()).At(Anchors.TopRight, -4, -4).Hidden();
        var hand = card.Put(PointingHand()).At(Anchors.Bottom, 10, -30).Hidden();
        var skin = card.Object.Add<UIShopItem>(i =>
        {
            (i.background, i.icon, i.lockedBorder) = (card, icon, locked.Object);
            (i.newMarker, i.HelperIcon) = (badge.Object, hand.Object);
        });
        // The card is created without a click handler because its UIShopItem does not exist yet;
        // the two are joined here, once both do.
        card.Clicked.Wire(skin.SelectHero);
        return card.Object;
    });

    /// <param name="badge">Shown on the HUD while there is something new.</param>
    public static UIShop Build(UiElement? badge)
    {
        // Declared ahead of the panel so that the button lambdas can capture it. They read it when
        // clicked, not when created, and by then it is set.
        UIShop? screen = null;
        var stage = Stage(out var picture);
        var row = Make<ScrollView>("Skins").High(224);
        (row.Horizontal, row.Vertical, row.ShowsBars) = (true, false, false);
        row.Inside.With(static r => r.Arrange = Arrangement.Row).Spaced(16).Aligned(Spread.Center);
        var buy = TextButton("", Style.Green, null, "coin").Named("Buy");
        var watch = TextButton("", Style.Blue, null, "video").Named("Watch");
        var own = TextButton("", Style.Yellow, null, "check").Named("Own");
        var panel = Ribboned(
            "Wardrobe",
            Mirror(picture, () => screen!.SetCharacter(-1), () => screen!.SetCharacter(1), out var name, out var ability, out var number, out var count),
            row,
            Column(buy, watch, own).Wide(560).With(static c => c.AlignSelf = Align.Center)).Wide(960);
        panel.Filled(CloseButton(() => screen!.Hide()));
        screen = ScreenFrame.Of<UIShop>("Skin Shop", panel);
        // Rows are made from the item template and parented to the scroll view's inner element,
        // which lays them out from left to right.
        screen.list = new ListRows<UIShopItem>(item, row.Inside.Transform);
        (screen.buyButton, screen.ownedButton, screen.shopDisplay, screen.newMarker) = (buy, own, stage, badge?.Object);
        // The rewarded-ad component sits on the watch button's own object and refers back to that
        // button.
        screen.adButton = watch.Object.Add<UIRVButton>(b => (b.button, b.rewardedVariant) = (watch, new AdVariantReference("RV_SHOP_UNLOCK")));
        (screen.skinName, screen.specialAbilityDescription, screen.descriptionBox) = (name, ability, ability.ParentElement!.Object);
        (screen.counterLabel, screen.counterLabelMax) = (number, count);
        return screen;
    }

    /// <summary>
    /// Frames the rendered picture with the name, ability pill, arrows and counter. The labels
    /// start empty and leave through the out parameters, so that Build can pass them to UIShop.
    /// </summary>
    private static UiElement Mirror(RenderTarget picture, Action back, Action next, out Label name, out Label ability, out Label number, out Label count)
    {
        var view = Make<RawPicture>("Stage").Sized(620, 620).At(Anchors.Center);
        view.Texture = picture;
        return Stack(
            view,
            Text("", Style.Title with { Size = 60 }, TextAlign.Center).With(static t => t.Wraps = false).Out(out name).At(Anchors.Top, 0, -22),
            Row(Text("", Style.Heading).With(static t => t.Wraps = false).Out(out ability)).Dressed(Style.Pill).Padded((30, 8)).At(Anchors.Bottom, 0, 26),
            IconButton("left", back).At(Anchors.Left, 24),
            IconButton("right", next).At(Anchors.Right, -24),
            Row(Text("", Style.Small).Out(out number), Text("/", Style.Small), Text("", Style.Small).Out(out count)).Spaced(6).At(Anchors.TopRight, -30, -24)).High(640).Dressed(backcloth);
    }

    /// <summary>
    /// Builds the board, the place where the doll stands and the camera. The caller gets the render
    /// target as well as the stage, since the picture has to be shown in the interface.
    /// </summary>
    private static SceneObject Stage(out RenderTarget picture)
    {
        var stage = new SceneObject("Wardrobe Stage") { Transform = { LocalPosition = stagePlace } };
        Shape.Show("Board", Shape.Of(static mesh => mesh.Frustum(new Vector3(0, -0.25f, 0), 1.5f, 1.35f, 0.25f, Palette.Cream, 40)), stage.Transform);
        var place = new SceneObject("Place", stage.Transform);
        // A lambda cannot capture an out parameter, so the target is also kept in a local for the
        // camera setup below.
        var target = picture = new RenderTarget(StageResolution, StageResolution);
        var eye = new SceneObject("Camera", stage.Transform) { Transform = { LocalPosition = new Vector3(0, 1.7f, -5.4f) } };
        eye.Add<Camera>(c => (c.Target, c.IsLive, c.FieldOfView, c.Far, c.Background) = (target, true, 34, 20, Color.White.WithAlpha(0)));
        // LookAt gets a world position, hence the added stagePlace. The stage has no parent, so
        // its local position is also its world position: the eye at height 701.7 looks slightly
        // down at 701.1.
        eye.Transform.LookAt(stagePlace + new Vector3(0, 1.1f, 0));
        stage.Add<ShopManager>(shop => (shop.DisplayModelPos, shop.shopSets) = (place.Transform, Sets()));
        return stage;
    }

    /// <summary>
    /// PLAYER takes the sailor's look and every other character takes Helpers at its own value
    /// minus one, so the character with value 1 gets Helpers[0]. The lookup runs here and not when
    /// a doll is made, so a new enum value without a matching helper fails as soon as the shop is
    /// built.
    /// </summary>
    private static List<ShopManager.ShopSet> Sets() =>
    [
        .. Enum.GetValues<Characters>().Select(static who => new ShopManager.ShopSet
        {
            character = who,
            displayModel = Doll(who, who == Characters.PLAYER ? AnimalCatalog.Sailor : AnimalCatalog.Helpers[(int)who - 1]),
        }),
    ];

    /// <summary>
    /// Describes a display doll that is built only when the template is used. The Mannequin is
    /// added before CharacterSkin because the skin needs it as its character. Both skin types,
    /// model swap and material, act on the same model transform.
    /// </summary>
    private static Template Doll(Characters who, AnimalLook look) => new("Doll", () =>
    {
        var doll = new SceneObject("Doll");
        var model = AnimalModel.Of(look).Build(doll.Transform);
        var body = doll.Add<Mannequin>(m => m.characterID = who);
        doll.Add<DisplayModel>();
        doll.Add<CharacterSkin>(skin =>
        {
            (skin.character, skin.defaultModel, skin.isDisplayModel) = (body, model.Transform, true);
            skin.skinTypeSetup =
            [
                new() { type = Skin.TYPE.MODEL_SWAP, targetLocation = model.Transform },
                new() { type = Skin.TYPE.MATERIAL, targetLocation = model.Transform },
            ];
        });
        return doll;
    });
}
