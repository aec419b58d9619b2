namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>The backend's response to a queue request: one queue for each ad unit.</summary>
public sealed class CrossPromoWaterfallResponse
{
    public string? productId;
    public string? productName;

    /// <summary>The campaign id of all games in the response.</summary>
    public string? waterfallId;
    public string? queueName;
    public List<CrossPromoQueue?>? queues = [];
}
