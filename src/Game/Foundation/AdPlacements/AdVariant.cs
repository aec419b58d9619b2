using QVN.Core;

/// <summary>An ad placement; its id is the placement's name.</summary>
public sealed class AdVariant : BaseScriptableType;
