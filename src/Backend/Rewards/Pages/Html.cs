using System.Globalization;
using System.Net;
using Microsoft.AspNetCore.Http;

namespace Driftrow.Backend.Rewards;

/// <summary>An HTML fragment. Interpolated values are HTML-encoded unless they are <see cref="Html"/> themselves.</summary>
internal sealed record Html(string Markup)
{
    private const string Notice = "Make-believe: points and prizes have no value, and nothing leaves this computer.";

    public static Html Of(FormattableString markup) =>
        new(string.Format(CultureInfo.InvariantCulture, markup.Format, [.. markup.GetArguments().Select(Encode)]));

    /// <summary>Builds a complete page in the game's style. All pages are served from one path, so relative links work on each.</summary>
    public static IResult Page(string title, Html content, int status = StatusCodes.Status200OK) =>
        Results.Content(
            Of(
                $"""
                <!doctype html>
                <html lang="en">
                <meta charset="utf-8">
                <meta name="viewport" content="width=device-width, initial-scale=1">
                <title>{title}</title>
                <link rel="stylesheet" href="style.css">
                <header>{Notice}</header>
                <main><h1>{title}</h1>
                {content}
                </main>
                </html>
                """
            ).Markup,
            "text/html; charset=utf-8",
            statusCode: status
        );

    private static string Encode(object? value) =>
        value switch
        {
            Html html => html.Markup,
            IEnumerable<Html> pieces => string.Concat(pieces.Select(piece => piece.Markup)),
            _ => WebUtility.HtmlEncode(Convert.ToString(value, CultureInfo.InvariantCulture)) ?? "",
        };
}
