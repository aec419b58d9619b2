namespace Norvella;

/// <summary>A former name of the type, which stored data may still use.</summary>
/// <param name="previousName">The full former name, alone or followed by ", " and the assembly's name.</param>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, AllowMultiple = true, Inherited = false)]
public sealed class FormerlyKnownAsAttribute(string previousName) : Attribute
{
    public string PreviousName { get; } = previousName;
}
