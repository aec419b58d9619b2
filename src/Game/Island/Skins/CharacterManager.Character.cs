public sealed partial class CharacterManager
{
    /// <summary>One character with its skins, the default one first.</summary>
    public sealed class Character
    {
        public Characters character;
        public List<Skin> skins = [];
        public List<string> skinsUnlockOrder = [];

        public Skin? activeSkin
        {
            get => null; // TODO
            set { } // TODO
        }

        /// <summary>An animal is there once a warehouse has hired one.</summary>
        public bool isAvailable => character == Characters.PLAYER || Helper.helpers.Exists(helper => helper.characterID == character);
    }
}
