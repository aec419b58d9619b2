using System.IO;
using System.Text;
using Driftrow.Engine.Storage;
using Norvella.Serialization.Json;
using Norvella.Utility;

namespace Norvella;

// The settings are always the shipped text with one patch merged in. A start builds them in that way, and a new patch changes the running
// configuration to what the next start would build, whichever patch was applied before.
public static partial class ConfigTools
{
    public const string LastPatchIdKey = "Core_LastPatchId";
    public const string PatchedConfigHashKey = "Core_PatchedConfigHash";
    public const string LastPatchFilename = "lastPatch.json";
    public const string LastCounterPatchFilename = "lastCounterPatch.json";

    /// <summary>Whether a patch stored on this device was made for the configuration of this build.</summary>
    private static bool IsStoredPatchCurrent => Preferences.GetText(PatchedConfigHashKey) == (GetConfigHash() ?? "");

    /// <summary>Applies a patch to the running configuration, in place of the previous one.</summary>
    /// <param name="patchText">JSON in the shape of the configuration, with only the keys that change; null removes a subtree.</param>
    /// <param name="permanent">Whether the patch also replaces the stored one, which later starts apply.</param>
    public static void ApplyPatch(string patchText, bool permanent)
    {
        var config = Core.Config;
        var isApplied = config.AppliedPatch == patchText;
        var isStored = IsStoredPatchCurrent && ReadFile(LastPatchFilename) == patchText;
        if (isApplied && (isStored || !permanent))
        {
            Log.Info("New patch is identical to currently applied one");
            return;
        }

        try
        {
            var patch = ParsePatch(patchText);
            if (permanent)
                Save(patchText, BuildCounterPatch(patch, config));
            Apply(patch, patchText, config);
        }
        catch (InvalidJsonFormatException error)
        {
            Log.ErrorFormat("Unable to apply patch. Invalid json format. Details in exception:\n{0}", error);
        }
    }

    /// <summary>
    /// Builds the counter-patch that reverts a patch. Each key gets its value from the first tree, else from the second, else null.
    /// </summary>
    public static PropertyTree ThreeWayMerge(PropertyTree patch, PropertyTree? first, PropertyTree? secondCheck)
    {
        var undo = new PropertyTree { HasSequentialLayout = patch.HasSequentialLayout };
        foreach (var key in patch.PropertyTrees.Keys.Concat(patch.Properties.Keys))
        {
            var original = Find(first, key) ?? Find(secondCheck, key);
            if (original is not PropertyTree tree)
                undo.AddProperty(key, (SmartProperty<string>?)original ?? JsonProperty.CreateNull());
            else if (patch.PropertyTrees.TryGetValue(key, out var changes))
                undo.AddPropertyTree(key, ThreeWayMerge(changes, tree, secondCheck?.PropertyTrees.GetValueOrDefault(key)));
            else
                undo.AddPropertyTree(key, tree);
        }

        return undo;

        static object? Find(PropertyTree? tree, string key) =>
            tree?.PropertyTrees.GetValueOrDefault(key) ?? (object?)tree?.Properties.GetValueOrDefault(key);
    }

    public static void DeleteLastConfigPatch()
    {
        FileUtility.DeleteFile(LastPatchFilename, TargetDirectory.PersistentDataPath);
        FileUtility.DeleteFile(LastCounterPatchFilename, TargetDirectory.PersistentDataPath);
        Preferences.SetText(LastPatchIdKey, "");
    }

    /// <exception cref="InvalidJsonFormatException">The text is not valid JSON.</exception>
    private static PropertyTree ParsePatch(string text)
    {
        var patch = Json.GetPropertyTreeFromJson(text);
        PatchFilter.RemoveInvalid(patch);
        return patch;
    }

    private static void Apply(PropertyTree patch, string patchText, Config config)
    {
        var settings = Parse(config.ShippedText);
        settings.Update(patch);
        config.ChangeTo(settings);
        config.AppliedPatch = patchText;
    }

    /// <summary>Builds the text of the counter-patch, which earlier versions of the app need to revert the stored patch.</summary>
    private static string BuildCounterPatch(PropertyTree patch, Config config) =>
        Json.GetJsonFromPropertyTree(ThreeWayMerge(patch, Parse(config.ShippedText), secondCheck: null));

    private static void ApplyStoredPatch(Config config)
    {
        if (ReadFile(LastPatchFilename) is not { } text)
            return;
        if (!IsStoredPatchCurrent)
        {
            // It was made for the settings of another build. Its file stays, ignored, until the next patch replaces it.
            Preferences.SetText(PatchedConfigHashKey, "");
            Preferences.SetText(LastPatchIdKey, "");
            FileUtility.DeleteFile(LastCounterPatchFilename, TargetDirectory.PersistentDataPath);
            return;
        }

        try
        {
            if (text.Length == 0)
                throw new InvalidJsonFormatException("It is empty.");
            var patch = ParsePatch(text);
            RestoreCounterPatch(BuildCounterPatch(patch, config));
            Apply(patch, text, config);
        }
        catch (InvalidJsonFormatException error)
        {
            Log.ErrorFormat("The stored patch of the configuration is broken and is dropped: {0}", error.Message);
            DeleteLastConfigPatch();
        }
    }

    /// <summary>Writes the counter-patch again if it was lost or damaged, or contains values that are now filtered.</summary>
    private static void RestoreCounterPatch(string text)
    {
        if (ReadFile(LastCounterPatchFilename) == text)
            return;
        var path = FileUtility.GetGlobalPathToFile(LastCounterPatchFilename, TargetDirectory.PersistentDataPath);
        SafeFile.WriteIfPossible(path, Encoding.UTF8.GetBytes(text));
    }

    private static void Save(string patchText, string counterPatchText)
    {
        try
        {
            using var counterPatch = BeginWrite(LastCounterPatchFilename, counterPatchText);
            using var patch = BeginWrite(LastPatchFilename, patchText);
            // A counter-patch is ignored without its patch. Deleting the patch first means a crash here can't leave a mismatched pair.
            FileUtility.DeleteFile(LastPatchFilename, TargetDirectory.PersistentDataPath);
            counterPatch.Commit();
            patch.Commit();
            Preferences.SetText(LastPatchIdKey, GetChecksum(patchText));
            Preferences.SetText(PatchedConfigHashKey, GetConfigHash() ?? "");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("Could not save patch on the disk because of I/O Exception");
        }
    }

    private static string? ReadFile(string name) => FileUtility.ReadTextFile(name, TargetDirectory.PersistentDataPath);

    private static SafeFile BeginWrite(string name, string text)
    {
        var file = new SafeFile(FileUtility.GetGlobalPathToFile(name, TargetDirectory.PersistentDataPath));
        try
        {
            file.Content.Write(Encoding.UTF8.GetBytes(text));
            return file;
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }
}
