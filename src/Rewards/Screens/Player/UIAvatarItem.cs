/*
 * Draws a card in one of three setups, owned, selected or unselected, from the owned list and the
 * last card selected. A press on the select button raises a static event that reaches the cards,
 * and each one stores the sender and redraws itself. Buying goes from a confirmation message to
 * the request and then to refreshes of the balance, catalogue and owned list. Equipping posts the
 * choice, refreshes the equipped avatar and raises the same event to redraw the cards.
 */
namespace KyrraSDK.UI;

/// <summary>
/// One avatar's card, on which the avatar is selected and bought, or equipped when owned. It listens to the list of owned avatars.
/// </summary>
public sealed class UIAvatarItem : ServerDataListener<AvatarGetUser>
{
    private const int BuyRateLimit = 30;
    private const int SelectRateLimit = 2;

    private static readonly PerHost<Action<UIAvatarItem>?> selectedItem = new();

    public List<Label> prices = [];
    public List<RawImage> icon = [];
    public SceneObject loading = null!;
    public SceneObject unselectedSetup = null!;
    public SceneObject selectedSetup = null!;
    public SceneObject ownedSetup = null!;
    public SceneObject equipBanner = null!;

    /// <summary>The element whose background casts the card's shadow.</summary>
    public UiElement shadow = null!;

    public Color unselectedShadow;
    public Color selectedShadow;
    public Color ownedShadow;
    public Button selectButton = null!;
    public Button buyButton = null!;
    public Button equipButton = null!;
    public Label equipText = null!;
    public AvatarItem? currentdata;

    /// <summary>
    /// This card's own record of the last card selected, set through the event. A new card starts
    /// with null, so it is unselected.
    /// </summary>
    private UIAvatarItem? currentSelected;

    /// <summary>Whether the avatar is being bought. After a purchase, the refreshed list replaces the card.</summary>
    private bool isBuying;

    /// <summary>Raised with the card that was selected; every card redraws.</summary>
    public static event Action<UIAvatarItem>? onSelectedItem
    {
        add => selectedItem.Value += value;
        remove => selectedItem.Value -= value;
    }

    public override void OnRefresh(AvatarGetUser data) => Refresh(currentdata);

    public void Refresh(AvatarItem? item)
    {
        if (item == null)
            return;
        currentdata = item;
        // Until the owned list has arrived, Data is null and the avatar counts as not owned.
        var isOwned = Data?.list.Exists(owned => owned.id == item.id) == true;
        // Ownership wins over selection, so exactly one of the three setups is active: an owned
        // card that is also the last one selected shows only the owned setup.
        var isSelected = !isOwned && currentSelected == this;
        ownedSetup.SetActive(isOwned);
        selectedSetup.SetActive(isSelected);
        unselectedSetup.SetActive(!isOwned && !isSelected);
        shadow.Look = shadow.Look with
        {
            ShadowColor =
                isOwned ? ownedShadow
                : isSelected ? selectedShadow
                : unselectedShadow,
        };
        ShowEquipped(UserDataManager.GetCurrentData<AvatarGetCurrent>());
        ShowAffordable(UserDataManager.GetCurrentData<User>());
        prices.ForEach(label => label.Text = $"{item.price}");
        // Shows the loading state first; the download calls ShowPicture again with its result.
        ShowPicture(null);
        _ = ImageDownloader.DownloadIconImage(item.imageUrl, ShowPicture);
    }

    public void OnClickSelect()
    {
        EngineLog.Info("item selected");
        Guard.Raise(selectedItem.Value, this);
    }

    public void OnSelectedItem(UIAvatarItem item)
    {
        currentSelected = item;
        Refresh(currentdata);
    }

    public void OnClickBuy()
    {
        if (!KyrraUIMessage.RequireAccount() || currentdata is not { } avatar)
            return;
        // Use a lambda: a refresh may destroy this card, and a button skips listeners that are methods of a destroyed component.
        KyrraUIMessage.ShowMessage(PresetMessageTypes.GENERIC_CONFIRM, new AvatarBuyString(avatar), () => OnBought(avatar));
    }

    /// <summary>
    /// Takes the avatar as an argument because the card may be gone by the time the player
    /// confirms.
    /// </summary>
    public async void OnBought(AvatarItem avatar)
    {
        KyrraUIMessage.ShowLoading();
        // Set before the request so that a user record arriving during the wait cannot enable the
        // buy button again through ShowAffordable.
        isBuying = true;
        buyButton.Interactable = false;
        var result = await RequestHandler.DoPost("avatars/buy", JsonBody.Of(("avatarId", avatar.id), JsonBody.GameId), BuyRateLimit);
        // An unanswered request may still have bought the avatar, so the balance and lists are
        // refreshed as after a success, although the failure message follows.
        if (result.success || result.WasUnanswered)
        {
            UserDataManager.RefreshWhenAllowed<User>();
            UserDataManager.RefreshWhenAllowed<AvatarGet>();
            UserDataManager.RefreshWhenAllowed<AvatarGetUser>();
        }

        if (!result.success)
        {
            KyrraUIMessage.ShowFailure(result);
            // Must be cleared before Refresh, which works out the buy button's state from it.
            // After a success it stays set, so the button remains disabled until the card is
            // replaced.
            isBuying = false;
            if (this.IsAlive())
                Refresh(currentdata);
            return;
        }

        KyrraSettings.Analytics.TrackEvent("User_Bought_Avatar", new() { ["type"] = avatar.name }, false);
        KyrraUIMessage.ShowSuccess(new AvatarConfirmedString(), hideInstantly: false);
    }

    /// <summary>
    /// Needs a card that has already been given its avatar, since the id is read without a null
    /// check.
    /// </summary>
    public async void OnClickEquip()
    {
        await RequestHandler.DoPost("avatars/select/" + RequestHandler.EscapeId(currentdata!.id), JsonBody.Of(), SelectRateLimit);
        UserDataManager.RefreshWhenAllowed<AvatarGetCurrent>(
            (_, _) =>
            {
                // Redraws the cards once the equipped avatar has been refreshed. This card may
                // have been destroyed during the wait, and then raises nothing.
                if (this.IsAlive())
                    Guard.Raise(selectedItem.Value, this);
            }
        );
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // These two listeners update only the banner or the buy button, so a new balance does not
        // reload the picture as a full Refresh would.
        UserDataManager.ListenForData<AvatarGetCurrent>(ShowEquipped);
        UserDataManager.ListenForData<User>(ShowAffordable);
    }

    protected override void OnStarted()
    {
        buyButton.Clicked.Add(OnClickBuy);
        selectButton.Clicked.Add(OnClickSelect);
        equipButton.Clicked.Add(OnClickEquip);
        onSelectedItem += OnSelectedItem;
    }

    /// <summary>
    /// The event is static and would otherwise keep calling the destroyed card.
    /// </summary>
    protected override void OnDestroyed() => onSelectedItem -= OnSelectedItem;

    private void ShowEquipped(AvatarGetCurrent? equipped)
    {
        var isEquipped = equipped != null && equipped.id == currentdata?.id;
        equipBanner.SetActive(!isEquipped);
        equipText.Text = isEquipped ? "Current" : "Equip";
    }

    /// <summary>
    /// A comparison with null is false, so the button stays disabled until both the user and the
    /// avatar are known. A balance equal to the price is enough.
    /// </summary>
    private void ShowAffordable(User? user) => buyButton.Interactable = !isBuying && user?.balance >= currentdata?.price;

    private void ShowPicture(ImageDownloader.ImageData? image)
    {
        // A download may finish after the card was destroyed, when its elements must not be
        // touched.
        if (!this.IsAlive())
            return;
        loading.SetActive(image == null);
        foreach (var picture in icon)
        {
            picture.Object.SetActive(image != null);
            picture.Texture = image?.texture;
        }
    }
}
