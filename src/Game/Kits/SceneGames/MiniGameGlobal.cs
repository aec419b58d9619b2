/// <summary>The catalogue of scene games.</summary>
public sealed class MiniGameGlobal : DataAsset
{
    private static readonly PerHost<MiniGameGlobal?> registered = new();

    /// <summary>The scene with the content that all games share, loaded once. Its path may be empty.</summary>
    public SceneReference globalScene = new();
    public List<MetaData> list = [];
    public ProgressType progressType = ProgressType.REMEMBER_GAME_ID;

    public enum EndGameBehaviour
    {
        AUTO_PROGRESS = 0,
        WAIT = 1,
    }

    public enum ProgressType
    {
        ALWAYS_START_AT_1 = 0,
        REMEMBER_GAME_ID = 1,
    }

    /// <summary>How long a game's content stays once another game is loaded.</summary>
    public enum SceneRetentionMode
    {
        NONE = 0,
        RETAIN_DURING_TRANSITION = 1,
        RETAIN_ONE = 2,
        RETAIN_PERMAMENT = 3,
    }

    public static MiniGameGlobal? instance => registered.Value.OrNull();

    /// <summary>Registers this catalogue as <see cref="instance"/>, unless another one is registered.</summary>
    public void Enable()
    {
        if (instance == null)
            registered.Value = this;
        else if (instance != this)
            EngineLog.Error("There is more than one MiniGameList in the project!");
    }

    /// <summary>One game of the catalogue.</summary>
    public sealed class MetaData
    {
        public string id = "";
        public SceneReference scene = new();

        /// <summary>Whether the scene is preloaded at the start and each time the play order restarts.</summary>
        public bool preloadScene = true;

        /// <summary>Whether the loaded content is destroyed each time the play order restarts.</summary>
        public bool reloadScene = true;
        public SceneRetentionMode sceneRetentionMode;
        public EndGameBehaviour endGameBehaviour;
        public string name = "";
        public string description = "";

        /// <summary>The parent object of the loaded scene's content.</summary>
        public SceneObject? sceneObject;

        public bool isPreloaded => sceneObject.IsAlive();
    }
}
