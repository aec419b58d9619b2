/*
 * Fills an offer card and leads the player from it to the partner's page. Refresh stores the offer
 * and binds both buttons to it. Both lead to ShowInstructions, whose message button runs Launch,
 * so the browser opens only from there. LoadIcon runs on each refresh and whenever the card is
 * enabled.
 */
namespace KyrraSDK.UI;

/// <summary>One offer's card. It explains the offer on the message screen and opens it in the browser.</summary>
public sealed class KyrraUiEarnItem : Component
{
    private const int MaxDescriptionLength = 160;

    public Label title = null!;
    public Label cost = null!;
    public RawImage icon = null!;
    public Texture? defaultIcon;
    public Button infoButton = null!;
    public Button openButton = null!;
    public SceneObject incompleteSetup = null!;
    public SceneObject completedSetup = null!;
    public EarnItem? currentItem;

    public void Refresh(EarnItem item)
    {
        currentItem = item;
        title.SetPlainText(item.description, MaxDescriptionLength);
        LoadIcon();
        cost.Text = $"Reward: {item.amount}";
        incompleteSetup.SetActive(!item.completed);
        completedSetup.SetActive(item.completed);
        openButton.SetListener(() => Open(item));
        infoButton.SetListener(() => ShowInstructions(item));
    }

    protected override void OnEnabled() => LoadIcon();

    private static void Launch(EarnItem item)
    {
        // The message's button does not close the screen, so this does. It comes before the link
        // because a failed link shows its address on the same screen, which a later Hide would
        // close.
        KyrraUIMessage.instance?.Hide(false);
        Links.Open(item.trackingUrl);
        KyrraSettings.Analytics.TrackEvent("User_Started_Offerwall", new() { ["type"] = item.name, ["reward"] = $"{item.amount}" }, false);
    }

    private void Open(EarnItem item)
    {
        // The account check comes first, so a guest sees the sign-in prompt even for a completed
        // offer.
        if (KyrraUIMessage.RequireAccount() && !item.completed)
            ShowInstructions(item);
    }

    private void ShowInstructions(EarnItem item) =>
        KyrraUIMessage.ShowMessage(
            PresetMessageTypes.OFFERWALL_INFO,
            new OfferInfoString(item, item.icon, defaultIcon),
            () => Launch(item)
        );

    private void LoadIcon()
    {
        // The default covers the time until the icon is assigned, and a card that has no offer
        // yet.
        icon.Texture = defaultIcon;
        if (currentItem != null)
            ServerDataBaseClass.AssignTextureToRawImage(currentItem.icon, icon);
    }
}
