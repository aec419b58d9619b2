/*
 * Reads a picture file through a web call in host routines and publishes the result in Tex.
 * LoadStill runs for every file and reports through the callback; a .gif also runs LoadGif, which
 * decodes the frames in the background and starts Animate, which then replaces Tex frame by frame.
 * Callers can poll Tex and IsEmpty, and Dispose ends the loading and the animation.
 */
using System.Collections;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Resources;
using Driftrow.Engine.Web;
using Norvella.Assets;

namespace Norvella.CrossPromo;

/// <summary>Loads an icon's picture from its local file, and cycles the frames if it is a GIF.</summary>
public sealed class IconDisplay : IDisposable
{
    /// <summary>The initial capacity of the frame list, not a limit.</summary>
    public const int MaxFramesCount = 60;

    private readonly List<DisplayFrame> frames = new(MaxFramesCount);
    private readonly List<Routine?> routines = [];
    private readonly IFrameHostService host;
    private readonly string id;
    private readonly string assetPath;

    /// <summary>Starts loading at once; <paramref name="onLoaded"/> receives whether the still picture could be read.</summary>
    public IconDisplay(IFrameHostService host, string id, string assetPath, Action<bool> onLoaded)
    {
        this.host = host;
        this.id = id;
        this.assetPath = assetPath;
        if (assetPath.EndsWith(".gif", StringComparison.Ordinal))
            Start(LoadGif());
        Start(LoadStill(onLoaded));
    }

    public Texture? Tex { get; private set; }

    public bool IsReady => Tex != null || frames.Count > 0;

    /// <summary>Whether there is no picture to wait for: it was unreadable, or the display is disposed.</summary>
    public bool IsEmpty { get; private set; }

    /// <summary>
    /// Stops the routines before clearing the frames, because Animate indexes the list right after
    /// each wait. Setting IsEmpty releases callers that wait for as long as Tex is null and IsEmpty
    /// is false.
    /// </summary>
    public void Dispose()
    {
        routines.ForEach(static routine => routine?.Stop());
        routines.Clear();
        frames.Clear();
        Tex = null;
        IsEmpty = true;
    }

    public override string ToString() => $"Icon {id}";

    private void Start(IEnumerator steps) => routines.Add(host.StartRoutine(steps));

    private WebCall RequestFile() => WebCall.Get(WebCall.FileAddress(assetPath));

    private IEnumerator LoadStill(Action<bool> onLoaded)
    {
        var file = RequestFile();
        yield return Wait.Until(file.Send());
        Tex = file.Texture;
        IsEmpty = Tex == null;
        // A file that was read but gave no texture is deleted as damaged; after a failed read the
        // file is left alone.
        if (IsEmpty && file.Result == WebResult.Success)
            Cache.DeleteDamagedFile(assetPath);
        onLoaded(!IsEmpty);
    }

    private IEnumerator LoadGif()
    {
        var file = RequestFile();
        yield return Wait.Until(file.Send());
        IReadOnlyList<(Texture Picture, float Seconds)> images = [];
        var start = Clock.PreciseSeconds;
        yield return Wait.Until(Background.Run(() => images = AnimatedImage.Decode(file.Bytes, allowsDamage: true)));
        Log.Info($"Gif loaded in {(long)((Clock.PreciseSeconds - start) * 1000)}ms.");
        frames.AddRange(images.Select(static image => new DisplayFrame((int)MathF.Round(image.Seconds * 1000), image.Picture)));
        Start(Animate());
    }

    private IEnumerator Animate()
    {
        // Engine time adds up until it exceeds the frame's delay, and the excess is dropped. With
        // a 100 ms frame and 40 ms ticks, the sums are 40, 80 and 120, so the picture changes on
        // the third tick. Until the first change, Tex keeps the still picture; the first change
        // goes to index 1, or back to 0 if there is one frame.
        var sinceChange = 0f;
        var index = 0;
        while (frames.Count > 0)
        {
            yield return null;
            sinceChange += Clock.Delta;
            if (sinceChange <= frames[index].delayInMilliseconds / 1000f)
                continue;
            sinceChange = 0;
            index = (index + 1) % frames.Count;
            Tex = frames[index].texture;
        }
    }
}
