namespace Driftrow.Content.Models.Animals;

/// <summary>The names of the objects inside every animal.</summary>
public static class PartNames
{
    public const string Body = "Body";
    public const string Head = "Head";
    public const string HandRight = "HandRight";
    public const string HandLeft = "HandLeft";
    public const string FootRight = "FootRight";
    public const string FootLeft = "FootLeft";
    public const string Tail = "Tail";

    /// <summary>The attachment point for a tool in the right hand. The tool points along its forward axis.</summary>
    public const string GripRight = "GripRight";

    public const string GripLeft = "GripLeft";

    /// <summary>The top of the head, for hats.</summary>
    public const string Crown = "Crown";

    /// <summary>The attachment point behind the shoulders, for carried goods.</summary>
    public const string Back = "Back";
}
