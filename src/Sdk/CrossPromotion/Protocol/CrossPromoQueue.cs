namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>The promoted games of one ad unit, in serving order.</summary>
public sealed class CrossPromoQueue
{
    public string? adUnit;
    public List<QueueItem?>? queue;
    public SelectorData? selectorData;
}
