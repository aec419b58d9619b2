/*
 * Builds a panel with a card for each variant of the configured asset resources and fills the
 * cards as the downloads finish. Remote creates the list and calls Load per variant. Load notes
 * where the asset should come from, adds a card with a loading text, then starts a request whose
 * callback, Show, replaces the text and adds the pictures.
 */
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;
using Norvella;
using Norvella.Assets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Gallery.Pages;

/// <summary>Every configured remote resource, loaded through the assets service and labelled with its source.</summary>
public static class Assets
{
    private const float PictureHeight = 220;

    private static IAssetsService Service => Core.Assets!;

    public static void Remote()
    {
        var list = Column().Spaced(16);
        Make<Canvas>("Remote Assets")
            .WithLook(new BoxLook { Top = Color.Hex(0x6FD8E6), Bottom = Style.Deep })
            .Put(RibbonPanel("Remote assets", list).Wide(1000).At(Anchors.Center));
        foreach (var resource in Core.Config.GetConfigNode<AssetsConfigNode>(AssetsConfigNode.ConfigKey).Resources)
        {
            foreach (var variant in resource.GetVariants())
                Load(list, resource.identifier!, variant, loadAgain: resource.identifier == "postcard" && variant.identifier == "day");
        }
    }

    /// <param name="loadAgain">Whether to load the variant a second time, which is then served from the cache.</param>
    private static void Load(UiElement list, string id, AssetsResourceVariant variant, bool loadAgain)
    {
        var name = variant.identifier;
        // Asked before the request starts, since a finished download could change the answer.
        // Variants without a name use the overloads that take only the resource id.
        var isOnDevice = name == null ? Service.IsResourceUpToDate(id) : Service.IsResourceUpToDate(id, name);
        var source =
            AssetsService.IsStreamingAssetsResourceUpToDate(variant) ? "streaming assets"
            : isOnDevice ? "cache"
            : "server";
        var pictures = Row().Spaced(8).Sized(420, PictureHeight).Aligned(Justify.Center);
        var status = Text("Loading…");
        var texts = Column(Text(name == null ? id : $"{id} / {name}", Style.Heading), status);
        list.Put(Row(pictures, texts.EqualWidth().Spaced(4)).WithLook(Style.Card).Padded(20).Spaced(28));
        // A resource name marks a bundle, which may hold several textures; otherwise the variant
        // is a single picture.
        if (variant.resourceName != null)
            Service.LoadBundle(id, request => Show(request, request.Bundle?.FileNames.Select(request.Bundle.LoadTexture) ?? []));
        else if (name == null)
            Service.LoadTexture(id, request => Show(request, [request.LoadedTexture]));
        else
            Service.LoadTexture(id, name, request => Show(request, [request.LoadedTexture]));

        void Show(IAssetRequest request, IEnumerable<Texture?> loaded)
        {
            status.Text = request.IsSuccessful
                ? $"{(request is IBundleRequest ? "Bundle" : "Picture")} from the {source}"
                : $"Failed: {request.Error}";
            // Drops nulls, so a failed request leaves its card with the error text and no picture.
            var textures = loaded.OfType<Texture>().ToList();
            // Shrinks the pictures when a bundle holds more than one, to help them fit the row.
            // One texture keeps 220, two get 220 / 1.12 = 196 and three get 220 / 1.68 = 131.
            var height = PictureHeight / Math.Max(1, textures.Count * 0.56f);
            foreach (var texture in textures)
                pictures.Put(
                    Make<RawImage>().With(image => image.Texture = texture).Sized(height * texture.Width / texture.Height, height)
                );
            // Starting the second load from the callback means that the first has finished.
            // Passing false ends the repetition after one extra card.
            if (loadAgain)
                Load(list, id, variant, loadAgain: false);
        }
    }
}
