namespace Norvella;

/// <summary>
/// Marks a node whose settings are needed to fetch the next patch. A bad value in them could never be reverted remotely, so a patch may not
/// set them to null, give a number for a string, or give an undefined enum value.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
internal sealed class NeededForFetchingAttribute : Attribute;
