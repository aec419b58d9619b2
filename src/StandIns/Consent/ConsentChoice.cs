namespace Driftrow.StandIns.Consent;

/// <summary>One service that needs consent, with the player's choice.</summary>
public sealed class ConsentChoice(string template, string name, string purpose, bool isGranted)
{
    public string Template { get; } = template;

    public string Name { get; } = name;

    /// <summary>What the player's data is used for, in a sentence.</summary>
    public string Purpose { get; } = purpose;

    public bool IsGranted { get; set; } = isGranted;
}
