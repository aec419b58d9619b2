/*
 * Supplies a fixed confirmation of the linked account without variables, and inherits the empty
 * disclaimer.
 */
namespace KyrraSDK.UI;

public sealed class PlayGamesSuccessString : MessageString
{
    protected override string Description =>
        "Account linked! Your progress will be saved across other kyrra games you sign in to, you now have access to all features!";
}
