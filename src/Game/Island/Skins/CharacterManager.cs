/// <summary>The characters of the game and their skins.</summary>
public sealed partial class CharacterManager : Component
{
    public List<Character> characters = [];

    public static CharacterManager? instance => SceneSingle<CharacterManager>.Current;

    public Character? GetCharacter(Characters character) => characters.Find(record => record.character == character);

    public void OrderLists() { } // TODO

    protected override void OnCreated() => SceneSingle<CharacterManager>.Current = this; // TODO
}
