/*
 * Supplies a fixed sign-in prompt without variables, and inherits the empty disclaimer.
 */
namespace KyrraSDK.UI;

public sealed class PlayGamesLoginString : MessageString
{
    protected override string Description => "Sign in to earn QRIX, join events & win big rewards!";
}
