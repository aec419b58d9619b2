/// <summary>The characters of the game and their skins.</summary>
public sealed class CharacterManager : Component
{
    public List<Character> characters = [];

    public static CharacterManager? instance => SceneSingleton<CharacterManager>.Current;

    public Character? GetCharacter(Characters character) => characters.Find(record => record.character == character);

    /// <summary>Puts the skins of each character into the order in which they are to be unlocked.</summary>
    public void OrderLists() => characters.ForEach(static character => character.OrderSkins());

    protected override void OnCreated()
    {
        SceneSingleton<CharacterManager>.Current = this;
        foreach (var character in characters)
            character.skins.ForEach(skin => skin.Init(character));
    }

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

    /// <summary>The characters. Their names are used in storage keys, so don't rename them.</summary>
    public enum Characters
    {
        PLAYER = 0,
        WALRUS = 1,
        PELICAN = 2,
        HOG = 3,
        CROCODILE = 4,
        SEA_OTTER = 5,
        SEAL = 6,
        PIG = 7,
        MANATEE = 8,
        OSTRICH = 9,
        ROOSTER = 10,
        PENGUIN = 11,
        BUFFALO = 12,
        ELEPHANT = 13,
        DOVE = 14,
        HIPPO = 15,
        SHEEP = 16,
        FLAMINGO = 17,
        GORILLA = 18,
        CROW = 19,
        WOLF = 20,
        SNAPPING_TURTLE = 21,
        EAGLE = 22,
        HORNBILL = 23,
        PEACOCK = 24,
    }
}
