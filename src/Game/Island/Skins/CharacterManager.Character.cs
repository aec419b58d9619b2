public sealed partial class CharacterManager
{
    /// <summary>One character with its skins, the default one first.</summary>
    public sealed class Character
    {
        public Characters character;
        public List<Skin> skins = [];
        public List<string> skinsUnlockOrder = [];

        /// <summary>The saved skin choice, or the default skin if none is saved or the saved one no longer exists.</summary>
        public Skin? activeSkin
        {
            get
            {
                var chosen = Preferences.GetText(ActiveKey, skins.FirstOrDefault()?.ID ?? "");
                return skins.Find(skin => skin.ID == chosen) ?? skins.FirstOrDefault();
            }
            set => Preferences.SetText(ActiveKey, value?.ID ?? "");
        }

        /// <summary>True for the player, and for an animal once it has been hired at a warehouse.</summary>
        public bool isAvailable => character == Characters.PLAYER || Helper.helpers.Exists(helper => helper.characterID == character);

        private string ActiveKey => $"{character}_ActiveSkin";

        internal void OrderSkins()
        {
            if (skinsUnlockOrder.Count == 0 || skinsUnlockOrder.Count != skins.Count)
            {
                EngineLog.Error("cannot sort skins due to list count mismatch or list being 0");
                return;
            }

            var ordered = new List<Skin>();
            foreach (var id in skinsUnlockOrder)
            {
                if (skins.Find(skin => skin.ID == id) is not { } found)
                {
                    EngineLog.Info($"could not find skin: {id} when trying to sort, stopping re-order");
                    return;
                }

                ordered.Add(found);
            }

            skins = ordered;
        }
    }
}
