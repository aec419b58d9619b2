/// <summary>
/// The rewards of completed quests that the player has not collected yet. A reward is stored in the frame in which its quest is
/// stored as done, and removed in the frame in which it is paid, so that a kill neither loses nor repeats it.
/// </summary>
internal sealed class OwedRewards
{
    private const string Key = "questRewardsOwed";

    private readonly List<Reward> rewards = [];

    /// <summary>Loads the rewards left uncollected in the previous session.</summary>
    public List<Reward> Load()
    {
        if (!StoredText.TryRead<SaveData>(Preferences.GetText(Key), out var stored) || stored == null)
            return [];
        var left = stored.rewards.FindAll(static reward => reward != null);
        rewards.AddRange(left);
        return left;
    }

    public void Add(Reward reward)
    {
        rewards.Add(reward);
        Save();
    }

    public void Pay(Reward reward)
    {
        rewards.Remove(reward);
        Save();
        reward.Give();
    }

    private void Save()
    {
        if (rewards.Count == 0)
            Preferences.Delete(Key);
        else
            Preferences.SetText(Key, RecordJson.Write(new SaveData { rewards = rewards }));
    }

    private sealed class SaveData
    {
        public List<Reward> rewards = [];
    }
}
