/// <summary>
/// The upgrade of one resource in all huts of a kind, and whether the resource was bought there at all. The huts share it,
/// so that nothing is paid for twice.
/// </summary>
public sealed class HutUpgrade : Upgrade
{
    private static readonly PerHost<Dictionary<string, HutUpgrade>> all = new(static () => []);

    public bool isUnlocked;

    private string unlockedUnder = "";

    /// <param name="id">What the level is stored under.</param>
    /// <param name="flag">What the purchase is stored under.</param>
    public static HutUpgrade Of(string id, string flag)
    {
        if (all.Value.TryGetValue(id, out var known))
            return known;
        return all.Value[id] = new HutUpgrade { id = id, unlockedUnder = flag };
    }

    public void LoadUnlocked() => isUnlocked = Preferences.GetInt(unlockedUnder) == 1;

    public void SaveUnlocked() => Preferences.SetInt(unlockedUnder, isUnlocked ? 1 : 0);
}
