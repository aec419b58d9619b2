/// <summary>Marks a field that names an animation of a <see cref="GenericAnimation"/>, for authoring tools.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class GenericAnimationPresetAttribute(string genericAnimationFieldName) : Attribute
{
    public readonly string genericAnimation = genericAnimationFieldName;
}
