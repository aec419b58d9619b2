using System.IO;
using System.Text;
using Driftrow.Engine.Storage;
using Norvella.Serialization.Json;
using Norvella.Utility;

namespace Norvella;

public static partial class ConfigTools
{
    public const string LastPatchIdKey = "Core_LastPatchId";
    public const string PatchedConfigHashKey = "Core_PatchedConfigHash";
    public const string LastPatchFilename = "lastPatch.json";
    public const string LastCounterPatchFilename = "lastCounterPatch.json";

    /// <summary>Whether the stored patch was made for the configuration of this build.</summary>
    private static bool IsStoredPatchCurrent => HasStoredPatch && Preferences.GetText(PatchedConfigHashKey) == (GetConfigHash() ?? "");

    private static bool HasStoredPatch => FileUtility.FileExists(LastPatchFilename, TargetDirectory.PersistentDataPath);

    /// <summary>
    /// Applies a patch to the running configuration. Values of the stored patch that the new one does not set are reverted.
    /// </summary>
    /// <param name="patchText">JSON in the shape of the configuration, with only the keys that change; null removes a subtree.</param>
    /// <param name="permanent">Whether the patch replaces the stored one, and so is applied again at later starts.</param>
    public static void ApplyPatch(string patchText, bool permanent)
    {
        var id = GetChecksum(patchText);
        // The text is compared too: if the process was killed, the stored id may still be that of the previous patch.
        if (Preferences.GetText(LastPatchIdKey) == id && ReadStoredPatch() == patchText)
        {
            Log.Info("New patch is identical to currently applied one");
            return;
        }

        try
        {
            var patch = Json.GetPropertyTreeFromJson(patchText);
            PatchFilter.RemoveInvalid(patch);
            if (!IsStoredPatchCurrent)
            {
                if (permanent)
                    Save(patchText, id, ThreeWayMerge(patch, Core.Config, Core.Config));
                Core.Config.Update(patch);
                return;
            }

            if (ReadCounterPatch() is not { } undo)
                return;
            // Saved before merging, because the merged trees share their property objects.
            if (permanent)
                Save(patchText, id, ThreeWayMerge(patch, undo, Core.Config));
            undo.Update(patch);
            Core.Config.Update(undo);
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
        foreach (var (key, tree) in patch.PropertyTrees)
        {
            var inFirst = first?.PropertyTrees.GetValueOrDefault(key);
            var inSecond = secondCheck?.PropertyTrees.GetValueOrDefault(key);
            // Null in the first tree means that the stored patch added the key, so the second tree's value is not the original.
            var wasAddedByPatch = first?.Properties.GetValueOrDefault(key)?.Value == JsonProperty.NullText;
            if (wasAddedByPatch || (inFirst == null && inSecond == null))
                undo.AddProperty(key, (SmartProperty<string>)JsonProperty.CreateNull());
            else
                undo.AddPropertyTree(key, ThreeWayMerge(tree, inFirst, inSecond));
        }

        foreach (var key in patch.Properties.Keys)
        {
            var original = first?.Properties.GetValueOrDefault(key) ?? secondCheck?.Properties.GetValueOrDefault(key);
            undo.AddProperty(key, original ?? JsonProperty.CreateNull());
        }

        return undo;
    }

    public static void DeleteLastConfigPatch()
    {
        FileUtility.DeleteFile(LastPatchFilename, TargetDirectory.PersistentDataPath);
        FileUtility.DeleteFile(LastCounterPatchFilename, TargetDirectory.PersistentDataPath);
        Preferences.SetText(LastPatchIdKey, "");
    }

    private static string? ReadStoredPatch() => FileUtility.ReadTextFile(LastPatchFilename, TargetDirectory.PersistentDataPath);

    private static PropertyTree? ReadCounterPatch()
    {
        var text = FileUtility.ReadTextFile(LastCounterPatchFilename, TargetDirectory.PersistentDataPath);
        if (string.IsNullOrEmpty(text))
        {
            Log.Error("Can't load last patch's counter-patch. To prevent data corruption, merge won't happen!");
            return null;
        }

        var undo = Json.GetPropertyTreeFromJson(text);
        MarkUnset(undo);
        return undo;
    }

    /// <summary>Marks the nulls of a counter-patch as unset: they represent keys that the shipped configuration does not have.</summary>
    private static void MarkUnset(PropertyTree undo)
    {
        foreach (var property in undo.Properties.Values.OfType<JsonProperty>())
            property.IsUnset = property.ObjectType == JsonObjectType.Null;
        foreach (var tree in undo.PropertyTrees.Values)
            MarkUnset(tree);
    }

    private static void Save(string patchText, string id, PropertyTree undo)
    {
        try
        {
            using var undoFile = BeginWrite(LastCounterPatchFilename, Json.GetJsonFromPropertyTree(undo));
            using var patchFile = BeginWrite(LastPatchFilename, patchText);
            // A counter-patch is ignored without its patch. Deleting the patch first means a crash here can't leave a mismatched pair.
            FileUtility.DeleteFile(LastPatchFilename, TargetDirectory.PersistentDataPath);
            undoFile.Commit();
            patchFile.Commit();
            Preferences.SetText(LastPatchIdKey, id);
            Preferences.SetText(PatchedConfigHashKey, GetConfigHash() ?? "");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("Could not save patch on the disk because of I/O Exception");
        }
    }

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

    private static void ApplyStoredPatch(Config config)
    {
        if (!HasStoredPatch)
            return;
        if (!IsStoredPatchCurrent)
        {
            Preferences.SetText(PatchedConfigHashKey, "");
            Preferences.SetText(LastPatchIdKey, "");
            FileUtility.DeleteFile(LastCounterPatchFilename, TargetDirectory.PersistentDataPath);
            return;
        }

        try
        {
            var text = ReadStoredPatch();
            if (string.IsNullOrEmpty(text))
                throw new InvalidJsonFormatException("It is empty.");
            var patch = Json.GetPropertyTreeFromJson(text);
            if (PatchFilter.RemoveInvalid(patch))
            {
                // An older app version that accepted these values also wrote them to the counter-patch, so rebuild it.
                var undo = Json.GetJsonFromPropertyTree(ThreeWayMerge(patch, config, config));
                var path = FileUtility.GetGlobalPathToFile(LastCounterPatchFilename, TargetDirectory.PersistentDataPath);
                SafeFile.WriteIfPossible(path, Encoding.UTF8.GetBytes(undo));
            }

            config.Update(patch);
        }
        catch (InvalidJsonFormatException error)
        {
            Log.ErrorFormat("The stored patch of the configuration is broken and is dropped: {0}", error.Message);
            DeleteLastConfigPatch();
        }
    }
}
