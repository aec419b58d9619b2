/// <summary>The upgrade level and unlock state of one resource, shared by all huts of a kind so that nothing is paid for twice.</summary>
public sealed class HutUpgrade : Upgrade
{
    private static readonly PerHost<Dictionary<string, HutUpgrade>> all = new(static () => []);

    public bool isUnlocked;

    private string unlockedUnder = "";

    /// <param name="id">The id under which the level is saved.</param>
    /// <param name="flag">The storage key for the unlock state.</param>
    public static HutUpgrade Of(string id, string flag)
    {
        if (all.Value.TryGetValue(id, out var known))
            return known;
        return all.Value[id] = new HutUpgrade { id = id, unlockedUnder = flag };
    }

    public void LoadUnlocked() => isUnlocked = Preferences.GetInt(unlockedUnder) == 1;

    public void SaveUnlocked() => Preferences.SetInt(unlockedUnder, isUnlocked ? 1 : 0);
}
