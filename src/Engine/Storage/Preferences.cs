namespace Driftrow.Engine.Storage;

/// <summary>
/// Small values kept between runs, under case-sensitive names. A value of a different type than requested reads as the fallback. Reading
/// and writing never wait for the disk; the changes of one frame are stored atomically, at most a second later.
/// </summary>
public static class Preferences
{
    /// <summary>The current storage problem, if any; it should be shown to the player.</summary>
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

    /// <summary>Deletes all values. Values set later in this run are kept in memory only.</summary>
    public static void DeleteAll() => Store.DeleteAll();

    /// <summary>Passes this frame's changes to the store now instead of at the end of the frame. Does not wait for the disk.</summary>
    public static void Save() => Store.Save();
}
