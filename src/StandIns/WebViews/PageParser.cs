/*
 * Turns a page's text into a PageElement tree, reading the same XML twice. Parse first streams
 * through it to enforce the depth and element limits, then loads it, finds the body and converts
 * it recursively. The pixel and creative counts run on in fields without a reset, so each page
 * needs a new parser. Exceeding a structure, pixel or creative limit throws InvalidDataException
 * and abandons the whole page, while overlong text and widths are only cut to their limit.
 */
using System.Globalization;
using System.IO;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Driftrow.Engine.Graphics;

namespace Driftrow.StandIns.WebViews;

/// <summary>
/// Parses one XHTML page into elements. Pages are untrusted: scripts are not run, entities are not expanded, and only "data:" pictures and
/// the ad's own creative are loaded.
/// </summary>
internal sealed partial class PageParser(string? creativeAddress, Lazy<PageCreative> creative)
{
    private const int MaxDepth = 64;
    private const int MaxElements = 500;
    private const int MaxTextLength = 300;
    private const int MaxWidth = 1080;

    /// <summary>The pixel limit for all pictures and videos of a page together.</summary>
    private const long MaxPixels = 2L * ImageLimits.MaxSide * ImageLimits.MaxSide;
    private const int MaxCreativeUses = 4;

    private static readonly XmlReaderSettings settings = new() { DtdProcessing = DtdProcessing.Ignore, XmlResolver = null };
    private static readonly string[] skippedTags = ["script", "style", "iframe", "object", "template"];

    private string[] installedGames = [];
    private long pixels;
    private int creativeUses;

    public PageElement Parse(string text)
    {
        // Must come first: XDocument.Load builds the whole tree and Convert recurses once per
        // level, so both rely on these limits.
        CheckStructure(text);
        using var reader = XmlReader.Create(new StringReader(text), settings);
        var body =
            XDocument.Load(reader).Descendants().FirstOrDefault(static element => TagOf(element) == "body")
            ?? throw new InvalidDataException("The page has no body.");
        // Set before Convert, because IsShown reads it to choose elements. A value of "a, b" gives
        // the ids "a" and "b".
        installedGames = SplitAttribute(body, "data-installed", ',');
        return Convert(body, null);
    }

    private static void CheckStructure(string text)
    {
        using var reader = XmlReader.Create(new StringReader(text), settings);
        var elements = 0;
        while (reader.Read())
        {
            if (reader.NodeType != XmlNodeType.Element)
                continue;
            // The root has depth 0, so 64 nested levels pass and the 65th throws.
            if (reader.Depth >= MaxDepth)
                throw new InvalidDataException($"The page is nested deeper than {MaxDepth}.");
            if (++elements > MaxElements)
                throw new InvalidDataException($"The page has more than {MaxElements} elements.");
        }
    }

    private static string TagOf(XElement element) => element.Name.LocalName.ToLowerInvariant();

    private static string[] SplitAttribute(XElement element, string attribute, char separator = ' ') =>
        element.Attribute(attribute)?.Value.Split(separator, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) ?? [];

    /// <summary>
    /// Joins the element's own text nodes, without those of its children, and collapses each run of
    /// whitespace to one space before applying the length limit.
    /// </summary>
    private static string TextOf(XElement element)
    {
        var words = string.Concat(element.Nodes().OfType<XText>().Select(static text => text.Value))
            .Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        var text = string.Join(' ', words);
        return text.Length <= MaxTextLength ? text : text[..MaxTextLength];
    }

    /// <summary>
    /// Compares the whole property name, so "background-color" counts neither as "color" nor as
    /// "background". For example, "background: linear-gradient(#102030, #405060)" gives two
    /// colours, while named colours and "#abc" give none.
    /// </summary>
    private static Color[] ColorsOf(XElement element, string property) =>
        [
            .. from declaration in SplitAttribute(element, "style", ';')
            where declaration.Split(':')[0].Trim() == property
            from match in HexColor().Matches(declaration).Take(2)
            select Color.Hex(int.Parse(match.ValueSpan[1..], NumberStyles.HexNumber, CultureInfo.InvariantCulture)),
        ];

    [GeneratedRegex("#[0-9a-fA-F]{6}")]
    private static partial Regex HexColor();

    private PageElement Convert(XElement element, string? gameId)
    {
        var tag = TagOf(element);
        var link =
            tag == "a"
                ? new PageLink(
                    element.Attribute("data-game")?.Value,
                    SplitAttribute(element, "data-click"),
                    SplitAttribute(element, "data-impression")
                )
                : null;
        // A link without a game of its own keeps the enclosing one, so that conditions deeper down
        // still know their game.
        gameId = link?.GameId ?? gameId;
        var source = tag is "img" or "video" ? element.Attribute("src")?.Value : null;
        return new PageElement(tag)
        {
            Classes = SplitAttribute(element, "class"),
            Children = [.. element.Elements().Where(child => IsShown(child, gameId)).Select(child => Convert(child, gameId))],
            Text = TextOf(element),
            TextColor = ColorsOf(element, "color") is [var color, ..] ? color : null,
            Background = ColorsOf(element, "background"),
            Width = int.TryParse(element.Attribute("width")?.Value, out var width) ? Math.Clamp(width, 1, MaxWidth) : null,
            Picture = ReadDataPicture(source),
            Creative = source != null && source == creativeAddress ? UseCreative() : null,
            Link = link,
        };
    }

    /// <summary>
    /// The game id comes from the enclosing link, not from the element itself. Outside a game's
    /// link it is null, which no installed id matches, so "installed" content is dropped and
    /// "not-installed" content is kept.
    /// </summary>
    private bool IsShown(XElement element, string? gameId) =>
        !skippedTags.Contains(TagOf(element))
        && element.Attribute("data-when")?.Value switch
        {
            "installed" => installedGames.Contains(gameId),
            "not-installed" => !installedGames.Contains(gameId),
            _ => true,
        };

    /// <summary>
    /// Splits "data:image/png;base64,AAAA" into its type and its content; any other source gives
    /// null. Malformed base64 throws a FormatException, which fails the page, whereas an image that
    /// decodes to null only leaves the element without a picture.
    /// </summary>
    private Texture? ReadDataPicture(string? source)
    {
        if (source?.Split(";base64,", 2) is not [var type, var content] || !type.StartsWith("data:image/", StringComparison.Ordinal))
            return null;
        var picture = Texture.Decode(System.Convert.FromBase64String(content));
        if (picture != null)
            CountPixels(picture.Width, picture.Height);
        return picture;
    }

    /// <summary>
    /// The creative is opened on the first use, so a page that never shows it does not need a valid
    /// file. Repeated uses share that result, but each adds its pixels to the total again.
    /// </summary>
    private PageCreative UseCreative()
    {
        if (++creativeUses > MaxCreativeUses)
            throw new InvalidDataException($"The page shows its creative more than {MaxCreativeUses} times.");
        CountPixels(creative.Value.Width, creative.Value.Height);
        return creative.Value;
    }

    private void CountPixels(int width, int height)
    {
        pixels += width * height;
        if (pixels > MaxPixels)
            throw new InvalidDataException("The page's pictures are too large.");
    }
}
