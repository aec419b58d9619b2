using QVN.Core;

/// <summary>A placement of ads; its id is the placement's name.</summary>
public sealed class AdVariant : BaseScriptableType;
