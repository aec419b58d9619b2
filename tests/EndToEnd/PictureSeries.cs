/*
 * Saves numbered screenshots and fails on a blank or unchanged one. Take writes the file before it
 * checks, so that a rejected picture can still be looked at, and then keeps the picture for the
 * next comparison.
 */
using System.IO;
using Driftrow.Engine.Graphics;

namespace Driftrow.Tests.EndToEnd;

/// <summary>Screenshots of the window, numbered, for people to look at. Each must differ from the one before.</summary>
internal sealed class PictureSeries(VirtualScreen screen, string name)
{
    private Texture? previous;
    private int count;

    public void Take(string title)
    {
        var picture = screen.Screenshot();
        var folder = OutFolder.Make("end-to-end");
        File.WriteAllBytes(
            Path.Combine(folder, $"{name}-{++count:00}-{title.ToLowerInvariant().Replace(' ', '-')}.png"),
            picture.EncodePng()
        );
        // At least 101 different colours are needed.
        Assert.True(picture.Pixels.Distinct().Skip(100).Any(), $"The picture \"{title}\" is blank.");
        if (previous != null)
        {
            var changed = picture.Pixels.Zip(previous.Pixels).Count(static pair => pair.First != pair.Second);
            // More than a twentieth must differ: of 540 by 960 pixels, more than 25920.
            Assert.True(changed > picture.Pixels.Length / 20, $"The picture \"{title}\" is the same as the one before.");
        }

        previous = picture;
    }
}
