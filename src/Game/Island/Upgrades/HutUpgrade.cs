/// <summary>The upgrade level and unlock state of one resource, shared by all huts of a kind so that nothing is paid for twice.</summary>
public sealed class HutUpgrade : Upgrade
{
    private static readonly PerHost<Dictionary<string, HutUpgrade>> all = new(static () => []);

    public bool isUnlocked;

    private string unlockKey = "";

    /// <param name="id">The id under which the level is saved.</param>
    /// <param name="unlockKey">The storage key for the unlock state.</param>
    public static HutUpgrade Of(string id, string unlockKey)
    {
        if (all.Value.TryGetValue(id, out var existing))
            return existing;
        return all.Value[id] = new HutUpgrade { id = id, unlockKey = unlockKey };
    }

    public void LoadUnlocked() => isUnlocked = Preferences.GetInt(unlockKey) == 1;

    public void SaveUnlocked() => Preferences.SetInt(unlockKey, isUnlocked ? 1 : 0);
}
