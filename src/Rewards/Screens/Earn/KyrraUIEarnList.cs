namespace KyrraSDK.UI;

/// <summary>Lists the partners' offers as child cards: the pinned offer, the others by earnings per click, then the help card.</summary>
public sealed class KyrraUIEarnList : ServerDataListener<EarnList>
{
    private static readonly PerHost<(EarnList? List, int Login)> lastWithDeals = new();

    public Template earnItemTemplate = null!;
    public KyrraUIAdgemHelp helpItem = null!;
    public readonly List<KyrraUiEarnItem> items = [];

    /// <summary>The last offer list that was not empty. Those of an earlier login don't count, since they may pay another player.</summary>
    public static EarnList? currentData => lastWithDeals.Value is var (list, login) && login == PlayerAPI.LoginCount ? list : null;

    /// <summary>How many offers were completed when the list was last drawn.</summary>
    public int numCompleted
    {
        get => Preferences.GetInt("KyrraSDK.offerwall.numComplete");
        set => Preferences.SetInt("KyrraSDK.offerwall.numComplete", value);
    }

    public override void OnRefresh(EarnList data)
    {
        items.DestroyAll();
        EngineLog.Detail($"got items: {data.deals.Count}");
        if (data.deals.Count > 0)
            lastWithDeals.Value = (data, PlayerAPI.LoginCount);
        if (currentData?.deals is not { } deals)
            return;
        var byEarnings = deals.OrderByDescending(static deal => deal.networkEpc).ToList();
        var pinned = byEarnings.Find(static deal => deal.name == KyrraSettings.Required.pinnedOfferName);
        items.AddCards(earnItemTemplate, Transform, byEarnings.OrderBy(deal => deal != pinned), static (card, deal) => card.Refresh(deal));
        helpItem.Transform.SiblingIndex = Transform.ChildCount - 1;

        var completed = deals.Count(static deal => deal.completed);
        if (completed == numCompleted)
            return;
        UserDataManager.RefreshWhenAllowed<User>();
        numCompleted = completed;
    }

    protected override void OnEnabled() => UserDataManager.RefreshWhenAllowed<EarnList>();
}
