/// <summary>Dresses a character in its skin.</summary>
public sealed class CharacterSkin : Component
{
    public BaseCharacter? character;
    public Transform defaultModel = null!;

    /// <summary>The model of a swap, while one is worn.</summary>
    public Transform? customModel;

    /// <summary>The shop's model; it wears locked skins too.</summary>
    public bool isDisplayModel;

    public List<PropLocation> skinTypeSetup = [];
    public readonly List<SceneObject> currentObjects = [];

    public void SetSkin(CharacterManager.Skin? skin) { } // TODO

    public sealed class PropLocation
    {
        public CharacterManager.Skin.TYPE type;
        public Transform targetLocation = null!;
    }
}
