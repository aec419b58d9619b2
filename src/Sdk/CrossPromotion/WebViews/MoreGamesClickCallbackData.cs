/*
 * Payload of a click event; OnClick looks up the game by platformId.
 */
namespace Norvella.CrossPromo;

public sealed class MoreGamesClickCallbackData
{
    public string? type;
    public string? platformId;
}
