/// <summary>Marks a field that holds the id of a scene game. It has no effect at run time.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MiniGameReference : Attribute;
