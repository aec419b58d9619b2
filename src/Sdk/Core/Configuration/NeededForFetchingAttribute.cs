namespace Norvella;

/// <summary>
/// Marks a node whose settings decide whether the next patch arrives. Nobody could take back a mistake in them, so a patch
/// may not set any of them to null, give a number for a text, or give a number that its enumeration doesn't name.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
internal sealed class NeededForFetchingAttribute : Attribute;
