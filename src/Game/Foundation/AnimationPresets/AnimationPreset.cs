/// <summary>The named animations of a character, with the props shown during each.</summary>
public sealed class AnimationPreset : DataAsset
{
    public AnimatorController? animationController;
    public List<AnimationData> animations = [];

    public sealed class AnimationData
    {
        public string type = "";

        /// <summary>Name of the animator state to play.</summary>
        public string sequenceName = "";

        /// <summary>Seconds after which playback counts as finished.</summary>
        public float clipLength;

        public List<AnimationEquip> equipItems = [];
        public float speed = -1;

        /// <summary>Builds each prop and attaches it to its bone.</summary>
        public void Initialize(Animator animator)
        {
            foreach (var equip in equipItems)
            {
                var bone = animator.GetAllInChildren<Transform>(includeInactive: true).Find(part => part.Object.Name == equip.bone);
                if (bone == null)
                    EngineLog.Warning($"{animator} has no part \"{equip.bone}\" for a prop.");
                equip.item = equip.propTemplate?.Build(bone ?? animator.Transform);
            }
        }

        public void OnPlay() => equipItems.ForEach(static equip => equip.item?.SetActive(true));

        public void OnCancel() => equipItems.ForEach(static equip => equip.item?.SetActive(false));
    }

    /// <summary>A prop attached to a bone.</summary>
    public sealed class AnimationEquip
    {
        public string bone = "";
        public Template? propTemplate;
        public SceneObject? item;
    }
}
