/// <summary>The named animations of a character, with the props shown during each.</summary>
public sealed partial class AnimationPreset : DataAsset
{
    public AnimatorController? animationController;
    public List<AnimationData> animations = [];
}
