/*
 * Builds XHTML and JSON as strings from the entries of SisterGame.All, or from one game passed in.
 * The page methods hand a title, body attributes and content to Document, which wraps them in a
 * shared skeleton; Split and MoreGames first render a card per game. Game texts go into the markup
 * unescaped, so they must be free of ampersands and angle brackets. Tokens such as $asset_path_0$
 * are plain text here and reach the output unchanged.
 */
using System.Text.Json;

namespace Driftrow.PromoMaker;

/// <summary>Generates the XHTML pages that the web views display, and the store's catalogue.</summary>
internal static class Pages
{
    private const string TrackingBaseUrl = "https://crosspromo.vexmoor.example/track";

    /// <summary>
    /// Entries are compared with SisterGame.Id, so they must be lower-case; one that matches no
    /// game is dropped silently. The cards follow the order of SisterGame.All, not this one.
    /// </summary>
    private static readonly string[] splitGames = ["kelpkettle", "lanternreef", "mangomill"];
    private static readonly JsonSerializerOptions indented = new() { WriteIndented = true, NewLine = "\n" };

    public static string BannerContainer() =>
        Document(
            "Banner",
            "",
            """
              <a><img src="$asset_path_0$" /></a>
            """
        );

    public static string Game(SisterGame game) =>
        Document(
            game.Name,
            ColorStyle(game),
            $"""
              <div class="row" width="860">
                <img width="200" src="{IconDataUrl(game)}" />
                <div class="left tight">
                  <h1>{game.Name}</h1>
                  <h3>{game.Genre} • Free to play</h3>
                </div>
              </div>
              <a width="860"><video id="main_video" class="framed" src="$asset_path_0$" /></a>
              <h2>{game.Slogan}</h2>
              <a class="button" width="560">Play now</a>
            """
        );

    /// <summary>
    /// The card lines sit at the margin because SplitCard's text already carries its own
    /// indentation, and interpolation does not indent inserted lines.
    /// </summary>
    public static string Split() =>
        Document(
            "Three games",
            ColorStyle("#FFE9B8", "#FF9E7A", "#7A2E12"),
            $"""
              <h1>Pick your next trip!</h1>
            {string.Join('\n', SisterGame.All.Where(static game => splitGames.Contains(game.Id)).Select(SplitCard))}
            """
        );

    public static string MoreGames() =>
        Document(
            "More games",
            ColorStyle("#8FE3EE", "#2C93B4", "#1F6E86") + " data-installed=\"$whitelist_0$\"",
            $"""
              <h1>More games</h1>
              <div class="grid">
            {string.Join('\n', SisterGame.All.Select(CatalogCard))}
              </div>
            """
        );

    /// <summary>
    /// No naming policy is set, so the property names below become the JSON keys exactly as
    /// spelled; renaming one changes the catalogue's format.
    /// </summary>
    public static string StoreCatalog() =>
        JsonSerializer.Serialize(
            new
            {
                games = SisterGame.All.Select(static game => new
                {
                    bundleId = game.BundleId,
                    name = game.Name,
                    genre = game.Genre,
                    slogan = game.Slogan,
                }),
            },
            indented
        );

    private static string SplitCard(SisterGame game) =>
        $"""
              <a class="card row" data-game="{game.BundleId}"{ColorStyle("#FFFFFF", game.TopColor, game.TextColor)}
                 data-impression="{TrackingUrl("impression", game)}"
                 data-click="{TrackingUrl("click", game)}">
                <img width="330" src="{IconDataUrl(game)}" />
                <div class="left">
                  <div class="tight"><h2>{game.Name}</h2><p>{game.Slogan}</p></div>
                  <span class="button">Play now</span>
                </div>
              </a>
            """;

    /// <summary>
    /// Holds the texts for both states, marked with data-when, since the generator cannot know
    /// which games are installed.
    /// </summary>
    private static string CatalogCard(SisterGame game) =>
        $"""
                <a class="card tight" data-game="{game.BundleId}"{ColorStyle("#FFFFFF", game.TopColor, game.TextColor)}>
                  <img width="210" src="{IconDataUrl(game)}" />
                  <h3>{game.Name}</h3>
                  <p data-when="not-installed">{game.Genre}</p>
                  <p data-when="installed">Installed</p>
                  <span class="button small" data-when="not-installed">Get</span>
                  <span class="button small secondary" data-when="installed">Open</span>
                </a>
            """;

    /// <summary>
    /// The doubled braces yield single ones, and the ampersand is escaped for use inside an XHTML
    /// attribute: the text ends in ?unit=split&amp;amp;campaign={CAMPAIGN_ID}.
    /// </summary>
    private static string TrackingUrl(string kind, SisterGame game) =>
        $"{TrackingBaseUrl}/{kind}/{game.BundleId}?unit=split&amp;campaign={{CAMPAIGN_ID}}";

    /// <summary>
    /// Embeds the icon in the page, so no separate file has to be loaded. The bytes from
    /// Artwork.PageIcon must be WebP to match the declared type.
    /// </summary>
    private static string IconDataUrl(SisterGame game) => $"data:image/webp;base64,{Convert.ToBase64String(Artwork.PageIcon(game))}";

    private static string ColorStyle(SisterGame game) => ColorStyle(game.TopColor, game.BottomColor, game.TextColor);

    /// <summary>
    /// The leading space separates the attribute from whatever precedes it, as callers append the
    /// result directly to a tag name or another attribute.
    /// </summary>
    private static string ColorStyle(string top, string bottom, string text) =>
        $" style=\"background: linear-gradient({top}, {bottom}); color: {text}\"";

    /// <summary>
    /// The body attributes must be empty or start with a space, because they directly follow the
    /// tag name.
    /// </summary>
    private static string Document(string title, string bodyAttributes, string content) =>
        $"""
            <!DOCTYPE html>
            <html xmlns="http://www.w3.org/1999/xhtml">
            <head><title>{title}</title></head>
            <body{bodyAttributes}>
            {content}
            </body>
            </html>
            """;
}
