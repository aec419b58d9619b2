/// <summary>Shows on a model how full a producer is.</summary>
public sealed class ProductionAnimation : Component
{
    public AnimationType animationType = AnimationType.SCALE_MODEL;
    public Transform model = null!;
    public List<SceneObject> addModels = [];
    public Animator? animator;
    public string animationBuildSequenceName = "";
    public string animationFinishedSequenceName = "";

    public enum AnimationType
    {
        APPEAR_WHEN_COMPLETE = 0,
        SCALE_MODEL = 1,
        PLAY_ANIMATION = 2,
        ADD_MODELS = 3,
        REMOVE_MODELS = 4,
        CREATE_PICKUP = 5,
    }

    /// <param name="dt">From 0 to 1.</param>
    /// <param name="resource">What loose pickups hold.</param>
    public void SetDelta(float dt, ResourceManager.Type resource) { } // TODO

    public void SetModelAsSelf() => model = Transform;
}
