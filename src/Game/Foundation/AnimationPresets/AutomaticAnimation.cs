/// <summary>Describes how objects animate on each layer of an animator; an authoring tool generates clips from it.</summary>
public sealed partial class AutomaticAnimation : Component
{
    public Animator? animator;
    public Layer baseLayer = new("Base Layer");
    public List<Layer> layers = [];
    public bool showBaseLayer = true;
    public bool showCustomLayers;
}
