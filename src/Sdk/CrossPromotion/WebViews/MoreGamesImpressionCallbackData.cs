/*
 * Payload of an impression event; OnImpression reports each known game in platformIds.
 */
namespace Norvella.CrossPromo;

public sealed class MoreGamesImpressionCallbackData
{
    public string? type;
    public string?[]? platformIds;
}
