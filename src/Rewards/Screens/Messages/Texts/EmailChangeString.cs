namespace KyrraSDK.UI;

/// <summary>Prompts for an e-mail address, with a default text unless a description is given.</summary>
public sealed class EmailChangeString(string description = "") : MessageString
{
    protected override string Description =>
        description != "" ? description : "Please make sure that you're entering a valid email address";
}
