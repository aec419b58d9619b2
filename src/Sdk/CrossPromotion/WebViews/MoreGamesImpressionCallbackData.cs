#pragma warning disable CA1051 // The fields are read by name.

namespace Norvella.CrossPromo;

public sealed class MoreGamesImpressionCallbackData
{
    public string? type;
    public string?[]? platformIds;
}
