/// <summary>Describes how objects animate on each layer of an animator; an authoring tool generates clips from it.</summary>
public sealed class AutomaticAnimation : Component
{
    public Animator? animator;
    /// <summary>
    /// Kept apart from the layers list, so code that visits every layer must handle this one too.
    /// </summary>
    public Layer baseLayer = new("Base Layer");
    public List<Layer> layers = [];
    public bool showBaseLayer = true;
    public bool showCustomLayers;

    public enum EventType
    {
        SHOW = 0,
        HIDE = 1,
        IDLE_STATIC = 2,
        IDLE_ANIMATED = 3,
    }

    public enum AnimType
    {
        SCALE = 0,
        SLIDE = 1,
        ROT_SCALE = 2,
        ROTATE = 3,
    }

    public enum LayerType
    {
        BOOL_TOGGLE_DEFAULT_HIDE = 0,
        BOOL_TOGGLE_DEFAULT_SHOW = 1,
        IDLE_ANIMATION = 2,
        RESERVED = 3,
    }

    public sealed class Layer(string name)
    {
        public string name = name;
        /// <summary>
        /// Starts as BOOL_TOGGLE_DEFAULT_HIDE, the zero value, until it is set.
        /// </summary>
        public LayerType layerType;

        /// <summary>The animator's parameter that drives the layer.</summary>
        public string parameterName = "";

        public List<Element> elements = [];
        /// <summary>
        /// Created per layer, so changing one layer's defaults leaves the other layers alone.
        /// </summary>
        public LayerSettings settings = new();
        public bool foldedOut;
    }

    /// <summary>
    /// The default delay equals LayerSettings.defaultShowDelay but is a separate literal, so
    /// changing the settings does not affect new elements.
    /// </summary>
    public sealed class Element(float delay = 0.25f)
    {
        public SceneObject? element;
        public AnimType animType;
        public float delay = delay;
        public bool foldedOut;
    }

    /// <summary>
    /// Initially, delay plus duration comes to 0.25 + 0.5 = 0.75 for a show and 0.1 + 0.25 = 0.35
    /// for a hide.
    /// </summary>
    public sealed class LayerSettings
    {
        public float defaultShowDelay = 0.25f;
        public float defaultHideDelay = 0.1f;
        public float defaultShowDuration = 0.5f;
        public float defaultHideDuration = 0.25f;
        public float defaultRotationAmount = -180;
        public float defaultOverscaleAmount = 1.25f;
    }
}
