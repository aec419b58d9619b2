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

    /// <summary>Where the right hand holds a tool, which reaches along the forward axis.</summary>
    public const string GripRight = "GripRight";

    public const string GripLeft = "GripLeft";

    /// <summary>The top of the head, for hats.</summary>
    public const string Crown = "Crown";

    /// <summary>Behind the shoulders, where carried goods pile up.</summary>
    public const string Back = "Back";
}
