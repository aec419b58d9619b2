/*
 * Describes one raffle and answers a screen's questions about it: whether the current player can
 * enter, why not, and which texts and images to show. The eligibility checks read the current User
 * from UserDataManager at each call, so their answers follow the balance and email without a
 * reload of the raffle. Post_EnterReward sends the entry, raises the start and complete events
 * around it and schedules a refresh of RewardDataList. Subscribe only after OnCreatedOrRefreshed
 * has run, because it clears the handlers.
 */
namespace KyrraSDK;

/// <summary>One raffle.</summary>
public class RewardData : ServerGetListItem
{
    public ProductData product = new();
    public string drawDate = "";

    /// <summary>QRIX per entry.</summary>
    public double price;

    public double maxEntries;
    public double totalNumOfEntries;
    public List<RewardParticipant> participants = [];
    public List<string> entries = [];
    public bool canEnter;
    public double myEntries;
    public double numOfParticipants;
    public bool hasWon;
    public bool isDrawn;

    public Action? OnRewardEnteredStart;
    public Action? OnRewardEnteredComplete;
    public Action? OnShowDetails;

    /// <summary>
    /// Get_HasManyParticipants is true above this count, and Get_ExtraParticipantsString subtracts
    /// it, so 10 participants read "+7 Participants".
    /// </summary>
    private const int ManyPartipants = 3;

    /// <summary>
    /// Without a current user the balance is null and the comparison yields false, so a logged-out
    /// player can never afford an entry.
    /// </summary>
    public bool PlayerCanAfford => CurrentUser?.balance >= (float)price;

    public bool PlayerHasEmail => CurrentUser?.Get_HasActiveEmail() ?? false;

    public bool PlayerCanEnterAndCanAfford => PlayerCanAfford && canEnter && PlayerHasEmail;

    /// <summary>
    /// Reaching the limit already counts: 5 of 5 is true, 4 of 5 is false. With both fields at
    /// their default of 0 it is true.
    /// </summary>
    public bool MaxEntriesReached => myEntries >= maxEntries;

    private static User? CurrentUser => UserDataManager.GetCurrentData<User>();

    public bool Get_HasActiveEmail() => PlayerHasEmail;

    public bool Get_CanEnterAndAfford() => PlayerCanEnterAndCanAfford;

    public bool Get_CanNOTEnterAndAfford() => !PlayerCanEnterAndCanAfford;

    public bool Get_MaxEntriesReached() => MaxEntriesReached;

    public bool Get_CantEnter_ForAnyReason() => !canEnter || !PlayerCanAfford || MaxEntriesReached;

    /// <summary>Why the player cannot enter; empty when they can.</summary>
    public string Get_CantEnterString()
    {
        if (CurrentUser is not { } user)
            return "Cannot Enter : Not Logged In";
        if (PlayerCanEnterAndCanAfford)
            return "";
        if (!PlayerHasEmail)
            return "Cannot Enter: No Email Provided";
        // The first matching reason wins, so a missing email is reported before a low balance. A
        // balance of 30 against a price of 50 gives "You need 20 more QRIX to enter".
        if (user.balance < price)
            return $"You need {price - user.balance} more QRIX to enter";
        return MaxEntriesReached ? "You’ve reached the max number of entries" : "Cannot Enter : Error";
    }

    public string Get_TotalEntriesString() => $"{totalNumOfEntries}";

    public string Get_ParticipantsString() => $"{numOfParticipants}";

    public string Get_ProductName() => product.name;

    public string Get_ShortDescription() => product.shortDescription;

    public string Get_LongDescription() => product.description;

    public string Get_AmountOfDrawsString() => $"{product.vouchers.Count}";

    public string Get_UserEntriesString() => $"{myEntries}/{maxEntries}";

    /// <summary>
    /// A date with a UTC offset is converted to local time, so the day shown depends on the
    /// device's time zone; unparsable text is shown as received.
    /// </summary>
    public string Get_DrawDateString() => DateTime.TryParse(drawDate, out var date) ? date.ToLongDateString() : drawDate;

    public string Get_CostStringQRIX() => $"{price} QRIX";

    public string Get_CostString() => $"{price}";

    public string Get_ExtraParticipantsString() => $"+{numOfParticipants - ManyPartipants} Participants";

    public bool Get_IsDrawn() => isDrawn;

    public bool Get_IsNotDrawn() => !isDrawn;

    /// <summary>The player's balance as a fraction of the price, from 0 to 1.</summary>
    public float Get_ProgressPercentage() =>
        CurrentUser is not { } user ? 0
        : price <= 0 ? 1
        : Math.Clamp(user.Get_Balance() / (float)price, 0, 1);

    public bool Get_HasManyParticipants() => participants.Count > ManyPartipants;

    public float Get_ParticpantsCount() => participants.Count;

    /// <summary>
    /// Raises the start event before sending. A failed request ends silently here: neither the
    /// complete event nor the list refresh follows.
    /// </summary>
    public Void Post_EnterReward()
    {
        Guard.Raise(OnRewardEnteredStart);
        UserDataManager.Post(
            new EnterReward_Post(id),
            (success, _) =>
            {
                if (!success)
                    return;
                Guard.Raise(OnRewardEnteredComplete);
                // The new entry is not added to this record; the updated counts come from
                // reloading the list, which starts 1.5 seconds after success.
                CInvoker.InvokeDelayed(static () => UserDataManager.RefreshData<RewardDataList>(1.5f), 1.5f);
            }
        );
        return Void.ReturnValue;
    }

    /// <summary>
    /// Each call adds a new lambda, so subscribing the same list twice notifies it twice, and a
    /// single subscription cannot be removed later.
    /// </summary>
    public void SubscribeEvent_OnRewardEnteredStart(EventList<RewardData> listeners) =>
        OnRewardEnteredStart += () => listeners.Invoke(this);

    public void SubscribeEvent_OnRewardEnteredComplete(EventList<RewardData> listeners) =>
        OnRewardEnteredComplete += () => listeners.Invoke(this);

    public void Subscribe_OnShowDetails(EventList<RewardData> listeners) => OnShowDetails += () => listeners.Invoke(this);

    /// <summary>Binds a button to the current handlers of <see cref="OnShowDetails"/>. Handlers added later are not called.</summary>
    public void SubscribeButton_ShowDetails(Button button) => SubscribeButtonToEvent(button, OnShowDetails);

    public void Assign_ProductImage(RawImage rawImage) => AssignTextureToRawImage(product.imageUrl, rawImage);

    public void Assign_SecondaryImage(RawImage rawImage) => AssignTextureToRawImage(product.secondaryImageUrl, rawImage);

    public override void OnCreatedOrRefreshed()
    {
        OnRewardEnteredStart = null;
        OnRewardEnteredComplete = null;
        OnShowDetails = null;
    }
}
