namespace Driftrow.Engine.Storage;

/// <summary>
/// Small values kept between runs, under exact names. A value of another type than the asked one reads as the default.
/// Reading and writing never wait for the disk; what one frame wrote is stored together, at most a second later.
/// </summary>
public static class Preferences
{
    /// <summary>What went wrong with the stored values, if anything; the player should be told.</summary>
    public static PreferenceProblem Problem => Store.Problem;

    private static PreferenceCache Store => Host.Current.Get<PreferenceCache>();

    public static int GetInt(string name, int fallback = 0) => Store.Get(name, fallback);

    public static float GetFloat(string name, float fallback = 0) => Store.Get(name, fallback);

    public static string GetText(string name, string fallback = "") => Store.Get(name, fallback);

    public static void SetInt(string name, int value) => Store.Set(name, value);

    public static void SetFloat(string name, float value) => Store.Set(name, value);

    public static void SetText(string name, string value) => Store.Set(name, value);

    public static bool Has(string name) => Store.Has(name);

    public static void Delete(string name) => Store.Set(name, null);

    /// <summary>Empties the store for the next run. What this run still writes is forgotten at its end.</summary>
    public static void DeleteAll() => Store.DeleteAll();

    /// <summary>Stores at once, in the background, what was written so far in this frame.</summary>
    public static void Save() => Store.Save();
}
