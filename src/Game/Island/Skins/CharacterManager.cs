/// <summary>The characters of the game and their skins.</summary>
public sealed partial class CharacterManager : Component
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
}
