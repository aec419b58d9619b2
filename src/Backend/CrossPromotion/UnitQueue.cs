namespace Driftrow.Backend.CrossPromotion;

/// <summary>The queue of one ad unit: the ids of its games and split ads in serving order, and the parameters of its selector.</summary>
public sealed record UnitQueue(string AdUnit, string[] Items, SelectorData? SelectorData = null);
