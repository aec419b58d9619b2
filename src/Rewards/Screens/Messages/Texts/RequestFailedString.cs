/*
 * Supplies a fixed failure text that invites a retry, and inherits the empty disclaimer.
 */
namespace KyrraSDK.UI;

public sealed class RequestFailedString : MessageString
{
    protected override string Description => "That did not go through. Please try again shortly.";
}
