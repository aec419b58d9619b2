public sealed partial class CharacterManager
{
    public sealed class Skin
    {
        public string ID = "";
        public Characters character;

        /// <summary>An icon of the character in this skin, rendered when the shop first shows it.</summary>
        public Sprite? icon;

        /// <summary>The prop or replacement model that is attached to the character.</summary>
        public Template? model;

        public Vector3 posOffset;
        public Vector3 rotationOffset;
        public Material? material;
        public TYPE type;
        public UnlockMethod unlockMethod;

        /// <summary>The replacement model that is used in the shop.</summary>
        public Template? displayModel;

        /// <summary>Price in coins, or number of ads.</summary>
        public int value;

        public SpecialAbility specialAbility;
        public float modifierAmount;
        public string abilityDescription = "";

        public enum TYPE
        {
            LEFT_HAND = 0,
            HAT = 1,
            RIGHT_HAND = 2,
            MATERIAL = 3,
            MODEL_SWAP = 4,
        }

        public enum UnlockMethod
        {
            COINS = 0,
            ADS = 1,
            ONBOARDING = 3,
        }

        public enum SpecialAbility
        {
            NONE = 0,
            SPEED_BOOST = 1,
            INCOME_BOOST = 2,
            HARVEST_SPEED_BOOST = 3,
        }

        public bool isUnlocked => (value == 0 && unlockMethod == UnlockMethod.COINS) || Preferences.GetInt(UnlockKey) == 1;

        public int adsWatched
        {
            get => Preferences.GetInt($"ADSWATCHED.{character}.{ID}");
            set => Preferences.SetInt($"ADSWATCHED.{character}.{ID}", value);
        }

        private string UnlockKey => $"{character}.skin.{ID}.isUnlocked";

        public void UnlockSkin() => Preferences.SetInt(UnlockKey, 1);

        public void Init(Character owner) => character = owner.character;
    }
}
