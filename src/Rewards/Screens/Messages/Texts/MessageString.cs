namespace KyrraSDK.UI;

/// <summary>
/// Provides the description and disclaimer of a message. Their labels update with the variables until the message is discarded.
/// </summary>
public class MessageString
{
    protected KyrraSmartString? smartStringDescription;
    protected KyrraSmartString? smartStringDisclaimer;

    /// <summary>The template of the description.</summary>
    protected virtual string Description => "";

    /// <summary>The template of the small print.</summary>
    protected virtual string Disclaimer => "";

    public virtual void SetDescriptionString(Label label) => smartStringDescription = new KyrraSmartString(Description, label);

    public virtual void SetDisclaimerString(Label label) => smartStringDisclaimer = new KyrraSmartString(Disclaimer, label);

    public virtual void Discard()
    {
        smartStringDescription?.Detach();
        smartStringDisclaimer?.Detach();
    }

    /// <summary>The variable that holds the price of a product, raffle or avatar.</summary>
    protected static string Price(string id) => KyrraSmartString.Variable(id, "price");

    protected static string Purchase(string id) =>
        $"You're about to spend <color=#FFDC31> {Price(id)} QRIX gems </color> for this purchase \n \n "
        + "we will send the instructions to åuser.emailå";
}
