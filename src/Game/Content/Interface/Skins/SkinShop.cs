/*
 * Assembles the skin shop's window from a preview panel, a three-column grid and a row of action
 * buttons, and wires them to one UIShop. SkinPreview supplies the 3D stage, whose camera draws
 * into a texture that the preview panel shows. The controls are built before the screen that they
 * act on, so they receive a function that fetches the shop on click, and the preview returns a
 * setup action that fills in its labels afterwards. Build must run that action once the screen
 * exists.
 */
using Driftrow.Content.World;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>Builds the skin shop: a preview of the character, the grid of skins below it, and one action button.</summary>
public static class SkinShop
{
    /// <summary>
    /// Size of the render target. The height is also the height of the preview panel, so changing
    /// it alters both the picture's proportions and the window's layout.
    /// </summary>
    private const int PreviewWidth = 944;
    private const int PreviewHeight = 620;
    /// <summary>
    /// Shared by all three action buttons, so the row looks the same whichever of them is showing.
    /// </summary>
    private const float ActionWidth = 560;

    /// <param name="hud">The HUD, which contains the badge for new skins.</param>
    public static UIShop Build(Canvas hud)
    {
        // Still null while the controls are built. Passing the variable itself would hand over
        // that null; the lambdas read it later, when it is set.
        UIShop? shop = null;
        var picture = new RenderTarget(PreviewWidth, PreviewHeight);
        var stage = SkinPreview.Build(picture, out var turntable);
        // The manager has an object of its own, which stays active, whereas the stage comes back
        // from SkinPreview inactive. New characters in the enum get a shop set automatically.
        new SceneObject("Skin Shop Sets").Add<ShopManager>(m =>
        {
            m.DisplayModelPos = turntable.Transform;
            m.shopSets = [.. Enum.GetValues<CharacterManager.Characters>().Select(CreateShopSet)];
        });
        var tiles = Grid(3).Named("Skins").Spaced(18);
        var actions = Actions(() => shop!, out var buy, out var watch, out var own);
        var window = RibbonPanel("Skins", Preview(picture, () => shop!, out var setup), tiles, actions)
            .Wide(1016)
            .WithChildren(CloseButton(() => shop!.Hide()));
        shop = ScreenFrame.Of<UIShop>("Skin Shop", window);
        // Has to follow the creation of the screen, because it writes the preview's labels into
        // it.
        setup(shop);
        shop.shopDisplay = stage;
        shop.turntable = turntable;
        shop.buyButton = buy;
        shop.adButton = watch;
        shop.ownedButton = own;
        // The HUD must already contain an element named "New Skins"; without it this line throws
        // and the shop is not built.
        shop.newMarker = hud.Find<UiElement>("New Skins")!.Object;
        // Each row is a SkinTile placed directly in the grid.
        shop.list = new ListRows<UIShopItem>(SkinTile.Template, tiles.Transform);
        return shop;
    }

    private static ShopManager.ShopSet CreateShopSet(CharacterManager.Characters character) =>
        new() { character = character, displayModel = SkinSetup.PreviewTemplate(character) };

    /// <summary>
    /// Builds the preview panel, with the rendered figure filling it and the captions on top. The
    /// labels are locals here, so they reach the shop through the setup action instead of a long
    /// list of out parameters.
    /// </summary>
    private static UiElement Preview(RenderTarget picture, Func<UIShop> shop, out Action<UIShop> setup)
    {
        var view = Make<RawImage>("Figure").With(p => p.Texture = picture).Filling();
        var name = Text("", Style.Title with { Size = 64 }).With(static t => t.Wraps = false).At(Anchors.TopLeft, 30, -12);
        var counter = Row(
                Text("", Style.Subtitle).Out(out var number),
                Text("/", Style.Subtitle),
                Text("", Style.Subtitle).Out(out var count)
            )
            .Spaced(8)
            .At(Anchors.TopRight, -30, -24);
        // Note puts both captions at the same spot on the bottom edge, so only one can be read at
        // a time.
        var ability = Note("star", out var description);
        var hire = Note("lock", out var hint);
        setup = screen =>
        {
            screen.nameLabel = name;
            screen.counterLabel = number;
            screen.counterLabelMax = count;
            screen.descriptionBox = ability.Object;
            screen.specialAbilityDescription = description;
            screen.hireLabel = hint;
        };
        return Sunburst
            .BuildPanel(1060, offsetY: 20)
            .High(PreviewHeight)
            .WithChildren(
                view,
                name,
                counter,
                ArrowButton(toRight: false, () => shop().SetCharacter(-1)).At(Anchors.Left, 20),
                ArrowButton(toRight: true, () => shop().SetCharacter(1)).At(Anchors.Right, -20),
                ability,
                hire
            );
    }

    /// <summary>Builds a short caption at the bottom edge of the preview.</summary>
    private static UiElement Note(string icon, out Label text) =>
        Row(Picture(Icons.Of(icon), 56), Text("", Style.Heading).With(static t => t.Wraps = false).Out(out text))
            .WithLook(Style.Pill)
            .Padded((20, 6, 34, 6))
            .Spaced(12)
            .At(Anchors.Bottom, 0, 18);

    /// <summary>
    /// Creates the buy, watch and select buttons side by side in a centred row. Hidden ones are
    /// left to UIShop, which gets all three.
    /// </summary>
    private static UiElement Actions(Func<UIShop> shop, out Button buy, out UIRVButton watch, out Button own)
    {
        buy = Button(
                Style.Green,
                () => shop().OnClickBuy(),
                Text("", Style.On(Style.Green)).With(static t => t.Wraps = false),
                Picture(Icons.Of("coin"), 76)
            )
            .Named("Buy")
            .Wide(ActionWidth);
        own = TextButton("SELECT", Style.Green, () => shop().OnClickSelect()).Wide(ActionWidth);
        var look = Style.On(Style.Blue) with { Size = 44 };
        var videoButton = Button(
                Style.Blue,
                () => shop().OnClickWatch(),
                Picture(Icons.Of("video"), 84),
                Text("", look, TextAlign.Center).With(static t => t.Wraps = false)
            )
            .Named("Watch")
            .Wide(ActionWidth);
        // The ad component is attached to the button's object and is what the caller receives,
        // since UIShop's adButton takes the component and not the plain button.
        watch = videoButton.Object.Add<UIRVButton>(b =>
        {
            b.button = videoButton;
            b.rewardedVariant = new AdVariantReference("RV_SHOP_UNLOCK");
        });
        return Row(buy, videoButton, own).Named("Actions").High(Style.ButtonHeight).Aligned(Justify.Center);
    }
}
