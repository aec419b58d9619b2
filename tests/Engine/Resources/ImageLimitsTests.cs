/*
 * Builds GIFs of less than 200 bytes that claim large sizes, and checks that a still is limited by
 * its side and an animation also by its frames together: at 2048 a side two frames pass and eight
 * give none.
 */
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Resources;

namespace Driftrow.Tests.Resources;

public sealed class ImageLimitsTests
{
    [Theory]
    [InlineData(2048, 2, true, 2)]
    [InlineData(2048, 8, true, 0)]
    [InlineData(2049, 1, false, 0)]
    [InlineData(30000, 1, false, 0)]
    public void The_claimed_size_is_checked_before_decoding(int side, int frames, bool isStill, int decodedFrames)
    {
        // Low byte first: 2049 becomes 1, 8.
        byte[] size = [(byte)side, (byte)(side >> 8)];
        byte[] frame = [0x2C, 0, 0, 0, 0, 1, 0, 1, 0, 0, 2, 2, 0x44, 1, 0];
        byte[] gif =
        [
            .. "GIF89a"u8,
            .. size,
            .. size,
            0x80,
            0,
            0,
            0,
            0,
            0,
            255,
            255,
            255,
            .. Enumerable.Repeat(frame, frames).SelectMany(static f => f),
            0x3B,
        ];
        Assert.Equal(isStill, Texture.Decode(gif) != null);
        Assert.Equal(decodedFrames, AnimatedImage.Decode(gif).Count);
    }
}
