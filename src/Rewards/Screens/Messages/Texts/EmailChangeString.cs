namespace KyrraSDK.UI;

/// <summary>Asks for an e-mail address, in the usual words unless others are given.</summary>
public sealed class EmailChangeString(string description = "") : MessageString
{
    protected override string Description =>
        description != "" ? description : "Please make sure that you're entering a valid email address";
}
