/*
 * Fills a tester page with the live histories of the three trackers, buttons that fire sample
 * events, and the additional attribution data. The buttons call the real trackers, so their events
 * reach the real services and then show up in the histories through the Changed event.
 */
using Norvella.Attribution;
using Norvella.TesterGUI;

namespace Norvella.BusinessLogic;

public sealed class BusinessLogicFoldout : ITesterGUIFoldout
{
    private const string TestName = "TesterGUI";

    public string Name => "Business Logic";

    public void FillContent(IElementFactory factory)
    {
        // Without the service there are no trackers to show, and the page stays empty.
        if (Core.GetService<BusinessLogicService>() is not { } service)
            return;
        var analytics = service.AnalyticsTracking;
        AddHistory(factory, service.AdImpressionTracking.History);
        AddHistory(factory, analytics.History);
        AddHistory(factory, service.IapRevenueTracking.History);
        // This takes the full impression path, so each press adds 0.1 to the lifetime revenue and
        // can trigger threshold events.
        factory.AddButton(
            "Track Ad Impression",
            () =>
                service.TrackCustomAdImpression(
                    new CustomAdImpressionInfo(AdRevenueMediation.Custom, TestName, 0.1f, TestName, TestName, TestName)
                )
        );
        factory.AddButton("Track Dummy Ad Fill", () => analytics.TrackAdFill("dummy_ad"));
        // "dummy_ad" is not "rewarded", so this sends "ad" without the extra "ad_video" event.
        factory.AddButton("Track Dummy Ad Display", () => analytics.TrackAdDisplay("dummy_ad", "dummy_placement"));
        factory.AddButton("Track Dummy Ad Fail", () => analytics.TrackAdFail("dummy_ad", "dummy_placement"));
        var additionalData = factory.AddSubFactory("Additional Data");
        // This source returns a completed task, so Result does not block.
        foreach (var (key, value) in new BusinessLogicAttributionAdditionalDataSource().GetAdditionalDataAsync().Result)
            additionalData.AddCopiableValue(key, value);
    }

    private static void AddHistory(IElementFactory factory, EventHistory history)
    {
        var page = factory.AddSubFactory(history.name);
        Rebuild();
        history.Changed += Rebuild;
        // The history belongs to a tracker and outlives the page. Without this removal it would
        // keep the page alive and rebuild it after it was destroyed.
        factory.Destroyed += () => history.Changed -= Rebuild;

        void Rebuild()
        {
            // Rows are built from scratch at each change, so the old ones must be cleared first or
            // they would appear twice.
            page.Clear();
            page.Text = history.GetTitle(history.formattedName);
            foreach (var row in history.BuildRows(page))
                page.Add(row);
        }
    }
}
