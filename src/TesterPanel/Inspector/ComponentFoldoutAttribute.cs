namespace Norvella.TesterGUI;

/// <summary>Names the component type that an <see cref="IComponentFoldout"/> draws.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class ComponentFoldoutAttribute(Type? type, bool overridable = false) : Attribute
{
    public Type? Type { get; } = type;

    /// <summary>Whether this declaration yields to an earlier one for the same type.</summary>
    public bool Overridable { get; } = overridable;
}
