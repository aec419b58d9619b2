/*
 * Price and name go in as variables keyed by the avatar's id, so the open message follows later
 * changes of either.
 */
namespace KyrraSDK.UI;

/// <summary>Confirms the purchase of an avatar.</summary>
public sealed class AvatarBuyString(AvatarItem avatar) : MessageString
{
    protected override string Description =>
        $"You're about to spend <color=#FFDC31> {Price(avatar.id)} QRIX gems </color> "
        + $"for <color=#FFDC31> {KyrraSmartString.Variable(avatar.id, "name")} </color> avatar";
}
