using System.IO;

namespace Driftrow.Engine.Storage;

/// <summary>Another running copy of the app holds the preferences; two would overwrite each other's progress.</summary>
public sealed class PreferencesInUseException(string path) : IOException($"Another running copy of the app uses {path}.");
