/*
 * Checks how resources are looked up by name and how a GIF is split into timed frames. The first
 * test lays out an assets folder, starts an app on it and reads from a background job; the second
 * decodes one small GIF whole, limited, cut short and replaced by other content.
 */
using System.IO;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Resources;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Resources;

public sealed class ResourceTests
{
    [Fact]
    public void Resources_are_found_by_name_from_any_thread()
    {
        var assets = Path.Combine(Folders.Temporary().UserData, "assets");
        Directory.CreateDirectory(Path.Combine(assets, "Core"));
        // The file starts with a byte order mark, which must be gone from the text that is read
        // back.
        File.WriteAllText(Path.Combine(assets, "Core", "config.json"), "\uFEFF{\"size\":4}");
        using var app = new HeadlessApp(platform: new HostPlatform { Folders = new Folders(assets + "-user", assets) });
        ResourceStore.Register("Core/hash", "abc");

        object?[] found = [];
        Background.Run(() =>
            found = [
                ResourceStore.Text("Core/config"),
                ResourceStore.Record<Settings>("Core/config")!.size,
                ResourceStore.Text("Core/hash"),
                ResourceStore.Bytes("Core/Config"),
            ]
        );
        // The job fills the list on another thread, and the comparison below relies on it being
        // done after this step.
        app.Step();
        // The null belongs to "Core/Config": names are matched by case.
        Assert.Equal(["{\"size\":4}", 4, "abc", null], found);
    }

    [Fact]
    public void A_gif_gives_its_frames_with_their_delays()
    {
        // One pixel, red for 250 ms, then green without a time of its own.
        var gif = Convert.FromHexString(
            "474946383961"
                + "01000100800000"
                + "FF000000FF00"
                + "21F9040019000000"
                + "2C0000000001000100000202440100"
                + "21F9040000000000"
                + "2C00000000010001000002024C0100"
                + "3B"
        );

        var frames = AnimatedImage.Decode(gif);
        // A delay of zero is given as 0.1 s.
        Assert.Equal(
            [(0.25f, Color.Hex(0xFF0000).Packed), (0.1f, Color.Hex(0x00FF00).Packed)],
            frames.Select(f => (f.Seconds, f.Picture.Pixels[0]))
        );
        Assert.Single(AnimatedImage.Decode(gif, limit: 1));
        // The cut goes through the second frame. By default that voids the whole animation; with
        // damage allowed the first frame is kept.
        Assert.Empty(AnimatedImage.Decode(gif[..^4]));
        Assert.Single(AnimatedImage.Decode(gif[..^4], allowsDamage: true));
        Assert.Empty(AnimatedImage.Decode("<html>GIF</html>"u8.ToArray()));
    }

    private sealed class Settings
    {
        /// <summary>
        /// Differs from the 4 in the file, so a record that wasn't filled would show.
        /// </summary>
        public int size = 1;
    }
}
