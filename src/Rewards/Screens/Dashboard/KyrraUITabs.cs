using KyrraSDK.UI;

/// <summary>The dashboard's tab bar. Remote config can hide each tab.</summary>
public sealed class KyrraUITabs : Component
{
    public List<KyrraTab> tabs = [];

    /// <summary>The page that the dashboard shows first. Selecting a tab does not update this value.</summary>
    public static int lastSelected
    {
        get => Preferences.GetInt("KyrraUI.lastTab");
        set => Preferences.SetInt("KyrraUI.lastTab", value);
    }

    /// <summary>Opens a page or, if remote config hides its tab, the first page that is not hidden.</summary>
    public void SetTab(int page)
    {
        if (!tabs.Exists(tab => (int)tab.type == page && IsAvailable(tab)) && tabs.Find(IsAvailable) is { } available)
            page = (int)available.type;
        foreach (var tab in tabs)
        {
            tab.selected.SetActive((int)tab.type == page);
            tab.panel.SetActive((int)tab.type == page);
        }
    }

    public void SetQuestTab() => SetTab((int)DashboardPages.QUESTS);

    public void SetEarnTab() => SetTab((int)DashboardPages.EARN);

    public void GetRemoteParams(KyrraTab? tab)
    {
        if (!this.IsAlive() || string.IsNullOrEmpty(tab?.remoteParam))
            return;
        tab.button.Object.SetActive(IsAvailable(tab));
        if (RemoteValue.Find(tab.remoteParam) == null)
            this.After(RemoteValue.RetrySeconds, () => GetRemoteParams(tab));
        else if (tab.panel.ActiveSelf)
            SetTab((int)tab.type);
    }

    protected override void OnCreated()
    {
        foreach (var tab in tabs)
        {
            tab.button.Clicked.Add(() => SetTab((int)tab.type));
            GetRemoteParams(tab);
        }
    }

    protected override void OnStarted() => SetTab(lastSelected);

    private static bool IsAvailable(KyrraTab tab) =>
        tab.remoteParam.Length == 0 || (RemoteValue.Find(tab.remoteParam) is { } value && (value == "true" || KyrraSettings._DevMode));

    public sealed class KyrraTab
    {
        public DashboardPages type;

        /// <summary>The highlight of the chosen tab.</summary>
        public SceneObject selected = null!;

        public Button button = null!;
        public SceneObject panel = null!;

        /// <summary>The remote config key that enables the tab; empty for a tab that is always shown.</summary>
        public string remoteParam = "";
    }
}
