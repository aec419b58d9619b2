/*
 * Supplies a fixed description without variables, and inherits the empty disclaimer.
 */
namespace KyrraSDK.UI;

public sealed class AvatarConfirmedString : MessageString
{
    protected override string Description => "Avatar succesfully bought, you can now equip the avatar";
}
