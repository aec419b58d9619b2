using System.IO;

namespace Driftrow.Engine.Resources;

/// <summary>The asynchronous load of an <see cref="AssetBundle"/>. It ends on the main thread.</summary>
public sealed class AssetBundleLoading
{
    private bool isCancelled;

    internal AssetBundleLoading(string path) =>
        Background.Run(() =>
        {
            var bytes = Read(path);
            MainThread.Post(() => Finish(bytes, Path.GetFileName(path)));
        });

    public bool IsDone { get; private set; }

    public float Progress => IsDone ? 1 : 0;

    /// <summary>Null until the load is done, and when it failed.</summary>
    public AssetBundle? Bundle { get; private set; }

    /// <summary>Whether the load failed because the file is not a zip archive.</summary>
    public bool IsFileDamaged { get; private set; }

    /// <summary>Cancels the load, or unloads the bundle if it has already loaded.</summary>
    public void Cancel()
    {
        isCancelled = true;
        Bundle?.Unload();
        Bundle = null;
    }

    private static byte[]? Read(string path)
    {
        try
        {
            return File.ReadAllBytes(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"Could not read the asset bundle: {error.Message}");
            return null;
        }
    }

    private void Finish(byte[]? bytes, string fileName)
    {
        IsDone = true;
        if (bytes == null || isCancelled)
            return;
        Bundle = AssetBundle.LoadFromMemory(bytes, fileName, out var isDamaged);
        IsFileDamaged = isDamaged;
    }
}
