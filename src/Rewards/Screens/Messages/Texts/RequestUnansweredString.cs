/*
 * Words an unknown outcome: the request may have taken effect, so repeating it blindly could do it
 * twice.
 */
namespace KyrraSDK.UI;

public sealed class RequestUnansweredString : MessageString
{
    protected override string Description =>
        "No answer arrived, so this may have worked. Please check your balance and the list before you try again.";
}
