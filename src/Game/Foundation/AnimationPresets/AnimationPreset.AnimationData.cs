public sealed partial class AnimationPreset
{
    public sealed class AnimationData
    {
        public string type = "";

        /// <summary>The animator's state.</summary>
        public string sequenceName = "";

        /// <summary>Seconds after which a play counts as finished.</summary>
        public float clipLength;

        public List<AnimationEquip> equipItems = [];
        public float speed = -1;

        public void Initialize(Animator animator) { } // TODO

        public void OnPlay() => equipItems.ForEach(static equip => equip.item?.SetActive(true));

        public void OnCancel() => equipItems.ForEach(static equip => equip.item?.SetActive(false));
    }

    /// <summary>A prop on a part of the body.</summary>
    public sealed class AnimationEquip
    {
        public string bone = "";
        public Template? propTemplate;
        public SceneObject? item;
    }
}
