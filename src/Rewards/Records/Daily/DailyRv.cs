/*
 * Holds the state of one daily rewarded video and runs its claim. A click on the subscribed button
 * shows a rewarded ad, and once that was watched a ClaimDailyReward_Post is sent. Its response
 * schedules a refresh of DailyRvList, which brings in new records. Get_State reduces the flags and
 * the ad availability to one index for the screen.
 */
using KyrraSDK.Bridge;

namespace KyrraSDK;

/// <summary>One of the daily rewarded videos.</summary>
public class DailyRv : ServerGetListItem
{
    private const string Placement = "DailyRV";

    /// <summary>
    /// GetID returns this number as text in place of the inherited id, so it gives "-1" until a
    /// value is set.
    /// </summary>
    public int TEMP_ID = -1;
    public string rvId = "";
    public double rvReward;
    public bool claimed;
    public string type = "";
    public string userId = "";
    public string createdAt = "";
    public string updatedAt = "";
    public bool Locked;
    public bool Ready;
    /// <summary>
    /// Wins over the other flags in Get_State: a locked video still gives 2 while this is true.
    /// </summary>
    public bool Claiming;

    /// <summary>
    /// Asked anew on each read, so Get_State can change although no field did.
    /// </summary>
    public bool AdsAvailable => AdManager.IsRewardedAvailable(Placement);

    public override string GetID() => $"{TEMP_ID}";

    /// <summary>0 locked, 1 ready, 2 being claimed, 3 claimed, 4 no video available, -1 none of these.</summary>
    public override int Get_State() =>
        Claiming ? 2
        : Locked ? 0
        : !AdsAvailable ? 4
        : Ready ? 1
        : claimed ? 3
        : -1;

    public string Get_RewardAmountString() => $"+{rvReward:0.##} XXX";

    public void SubscribeButton_ClaimDailyRV(Button button) => SubscribeButtonToEvent(button, Claim);

    private void Claim()
    {
        Claiming = true;
        AdManager.ShowRewarded(
            Placement,
            wasWatched =>
            {
                if (wasWatched)
                    UserDataManager.Post(new ClaimDailyReward_Post(), OnClaimResponse);
            }
        );
    }

    private void OnClaimResponse(bool success, JsonNode json)
    {
        // Runs after a failed post too, as success is not checked here.
        CInvoker.InvokeDelayed(static () => UserDataManager.RefreshData<DailyRvList>(), 1.5f);
        Claiming = false;
    }
}
