/// <summary>Describes which objects animate how on each layer of an animator; an authoring tool makes clips of it.</summary>
public sealed partial class AutomaticAnimation : Component
{
    public Animator? animator;
    public Layer baseLayer = new("Base Layer");
    public List<Layer> layers = [];
    public bool showBaseLayer = true;
    public bool showCustomLayers;
}
