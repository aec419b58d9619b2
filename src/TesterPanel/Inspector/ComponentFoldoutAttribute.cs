namespace Norvella.TesterGUI;

/// <summary>Names the component type that an <see cref="IComponentFoldout"/> draws.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class ComponentFoldoutAttribute(Type? type, bool overridable = false) : Attribute
{
    public Type? Type { get; } = type;

    /// <summary>Whether an earlier declaration for the same type takes precedence over this one.</summary>
    public bool Overridable { get; } = overridable;
}
