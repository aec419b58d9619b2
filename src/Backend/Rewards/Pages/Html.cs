using System.Globalization;
using System.Net;
using Microsoft.AspNetCore.Http;

namespace Driftrow.Backend.Rewards;

/// <summary>A piece of markup. Values put into it are encoded unless they are markup themselves.</summary>
internal sealed record Html(string Markup)
{
    private const string Notice = "Make-believe: points and prizes have no value, and nothing leaves this computer.";

    public static Html Of(FormattableString markup) =>
        new(string.Format(CultureInfo.InvariantCulture, markup.Format, [.. markup.GetArguments().Select(Encode)]));

    /// <summary>A whole page in the game's colours. All pages lie side by side, so that their relative links hold.</summary>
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
