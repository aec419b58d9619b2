/*
 * Turns the element tree of an ad page into UI elements by walking it recursively. The public
 * Render starts at the body; Fill adds an element's own text and then its children, and calls the
 * private Render for each child, which picks media or a box and calls Fill again. Colour,
 * alignment and link travel down in InheritedStyle, so a child sees its ancestors' values unless
 * it sets its own. Clicks on links leave through the callback given to the constructor.
 */
using Driftrow.Content.Interface;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;
using Driftrow.Engine.Video;
using Driftrow.StandIns.WebViews;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.CrossPromotion;

/// <summary>Builds UI elements from an ad page. docs/ad-pages.md lists the supported tags and classes.</summary>
internal sealed class PageRenderer(Action<PageLink> clicked)
{
    private static readonly BoxLook card = Style.Card with { BorderColor = Color.White, ShadowColor = Style.Shade(0.3f), ShadowBlur = 14 };

    /// <summary>
    /// The first colour becomes the top of the gradient and the last the bottom: one colour gives a
    /// plain fill, and of three the middle one is ignored. Without colours the look stays
    /// unchanged.
    /// </summary>
    public static BoxLook WithBackground(BoxLook look, PageElement element) =>
        element.Background is [var top, ..] ? look with { Top = top, Bottom = element.Background[^1] } : look;

    /// <summary>Builds the content of the page's body, without its background.</summary>
    public UiElement Render(PageElement body) => Fill(Column(), body, new InheritedStyle(Style.Ink, TextAlign.Center)).Named("Page");

    private static Label? RenderText(PageElement element, InheritedStyle style)
    {
        // An element that only groups others has no text of its own; the null goes to WithChildren
        // in Fill.
        if (element.Text.Length == 0)
            return null;
        // The button class is tested before the tag, so an h1 with that class gets the button's
        // text style, not the title's.
        var look = element.Tag switch
        {
            _ when element.Classes.Contains("button") => Style.On(ButtonLookOf(element)) with
            {
                Size = element.Classes.Contains("small") ? 44 : 58,
            },
            "h1" => Style.Title with { Size = 96, OutlineColor = style.Color },
            "h2" => Style.Number with { Color = style.Color },
            "h3" => Style.Heading with { Color = style.Color },
            _ => Style.Body with { Color = style.Color },
        };
        // Rich text is off so that markup characters in a page's text are shown as they are.
        return Text(element.Text, look, style.Align).With(static label => label.IsRich = false);
    }

    private static UiElement? RenderMedia(PageElement element)
    {
        // A picture takes precedence. A video without one gets an empty texture of its own size,
        // which the player below draws into; with neither, the element is dropped.
        var texture = element.Picture ?? (element.Creative is { } size ? new Texture(size.Width, size.Height) : null);
        if (texture == null)
            return null;
        var image = Make<RawImage>(element.Tag).With(raw => raw.Texture = texture);
        if (element.Creative is { } creative)
            image
                .Object.Add<VideoPlayer>(player =>
                {
                    player.Target = texture;
                    player.IsLooping = true;
                })
                .Play(creative.Path);
        var box = element.Classes.Contains("framed") ? MediaFrame.Around(image) : image;
        box.Width = Length.Percent(100);
        // Height over width, so a 1920 by 1080 video gives 0.5625. The cast prevents an integer
        // division, which would give 0.
        box.Aspect = (float)texture.Height / texture.Width;
        return box;
    }

    private static ButtonLook ButtonLookOf(PageElement element) => element.Classes.Contains("secondary") ? Style.Blue : Style.Green;

    private UiElement? Render(PageElement element, InheritedStyle style)
    {
        var box = element.Tag is "img" or "video" ? RenderMedia(element) : Fill(CreateBox(element, style.Link), element, style);
        // An explicit width also overrides the full width that RenderMedia sets.
        if (box != null && element.Width is { } width)
        {
            box.Width = width;
            box.AlignSelf = Align.Center;
        }
        return box;
    }

    private UiElement CreateBox(PageElement element, PageLink? enclosingLink)
    {
        // A button without a link uses the one it inherits from an ancestor. Other elements use
        // only their own link, so plain text inside a linked card does not become a second click
        // target.
        var link = element.Link ?? (element.Classes.Contains("button") ? enclosingLink : null);
        if (element.Classes.Contains("button"))
        {
            return Button(ButtonLookOf(element), link == null ? null : () => clicked(link))
                .With(button => button.MinHeight = element.Classes.Contains("small") ? 96 : Style.ButtonHeight);
        }

        // A linked element that is not a button becomes a bare button without padding or minimum
        // height, so that it takes up the same space as a plain column.
        var box =
            link == null
                ? Column()
                : Button(ButtonLook.Bare, () => clicked(link))
                    .Named(link.GameId ?? "Link")
                    .Padded(0)
                    .With(static button => button.MinHeight = 0);
        box.Arrange =
            element.Classes.Contains("row") ? Arrangement.Row
            : element.Classes.Contains("grid") ? Arrangement.Grid
            : Arrangement.Column;
        box.Columns = 2;
        return element.Classes.Contains("card")
            ? box.WithLook(WithBackground(card, element)).Padded(24)
            : box.WithLook(WithBackground(BoxLook.None, element));
    }

    private UiElement Fill(UiElement box, PageElement element, InheritedStyle outer)
    {
        // The left class wins over the centring of buttons, and both win over the inherited
        // alignment.
        var align =
            element.Classes.Contains("left") ? TextAlign.Left
            : element.Classes.Contains("button") ? TextAlign.Center
            : outer.Align;
        var style = new InheritedStyle(element.TextColor ?? outer.Color, align, element.Link ?? outer.Link);
        box.Spaced(element.Classes.Contains("tight") ? 6 : Style.Gap).WithChildren(RenderText(element, style));
        foreach (var child in element.Children)
        {
            // Media with neither picture nor video has no element to place.
            if (Render(child, style) is not { } rendered)
                continue;
            // Children of a row share its width equally, except those with a width of their own.
            box.Put(box.Arrange == Arrangement.Row && child.Width == null ? rendered.EqualWidth() : rendered);
        }

        return box;
    }

    /// <summary>The style and link that an element inherits from its ancestors.</summary>
    private readonly record struct InheritedStyle(Color Color, TextAlign Align, PageLink? Link = null);
}
