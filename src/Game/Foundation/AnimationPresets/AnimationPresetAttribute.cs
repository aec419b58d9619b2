/// <summary>Marks a field that names an animation of a preset, for authoring tools.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AnimationPresetAttribute(string presetPath) : Attribute
{
    public readonly string presetPath = presetPath;
}
