public sealed partial class TimedUpgradeManager
{
    private const string Key = "TimedUpgrades";

    /// <summary>No boost lasts as long as a day, so a longer stored time is invalid.</summary>
    private const double MaxStoredSeconds = 24 * 60 * 60;

    /// <summary>
    /// Writes the inactive boosts too, so that Load also restores that a boost has ended.
    /// </summary>
    public void Save() => Preferences.SetText(Key, RecordJson.Write(new SaveFile { data = upgrades }));

    /// <summary>Restores the active boosts and their remaining time, without raising events.</summary>
    public void Load()
    {
        if (!StoredText.TryRead<SaveFile>(Preferences.GetText(Key), out var stored) || stored == null)
            return;
        foreach (var saved in stored.data)
        {
            // Skips null entries, times above a day and ids without a boost in the list. Exactly
            // 86400 seconds still passes.
            if (saved is not { remainingTime: <= MaxStoredSeconds } || upgrades.Find(boost => boost.id == saved.id) is not { } boost)
                continue;
            // Copies only the state; texts, icon and cap stay as defined in upgrades.
            boost.isActive = saved.isActive;
            boost.isPermament = saved.isPermament;
            boost.endTime = saved.endTime;
            boost.remainingTime = saved.remainingTime;
        }
    }

    protected override void OnAppPause(bool paused) => SaveOrLoad(isLeaving: paused);

    protected override void OnAppFocus(bool focused) => SaveOrLoad(isLeaving: !focused);

    protected override void OnAppQuit() => Save();

    /// <summary>
    /// Time away is not deducted: Load puts back the seconds left at the last Save and does not
    /// compare endTime with the clock.
    /// </summary>
    private void SaveOrLoad(bool isLeaving)
    {
        if (isLeaving)
            Save();
        else
            Load();
    }

    public sealed class SaveFile
    {
        public List<TimedUpgrade> data = [];
    }
}
