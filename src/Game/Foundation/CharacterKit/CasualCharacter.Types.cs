public sealed partial class CasualCharacter
{
    public sealed class BodyPart
    {
        /// <summary>
        /// Must equal the style's choice exactly for the part to show; parts that share a name show
        /// together.
        /// </summary>
        public string name = "";
        public SceneObject part = null!;
    }

    public sealed class Expression
    {
        /// <summary>
        /// SetExpresion uses the first entry with this name and keeps the current face if none
        /// matches.
        /// </summary>
        public string name = "";
        public Texture texture = null!;
    }

    /// <summary>The chosen part of each kind; empty for none.</summary>
    public sealed class Style
    {
        public string hair = "";
        public string hat = "";
        public string shirt = "";
        public string pants = "";
        public string shoes = "";
        public string outfit = "";
    }
}
