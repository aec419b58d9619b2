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

        /// <summary>Puts a copy of each prop into the hands, or wherever it belongs.</summary>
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

    /// <summary>A prop on a part of the body.</summary>
    public sealed class AnimationEquip
    {
        public string bone = "";
        public Template? propTemplate;
        public SceneObject? item;
    }
}
