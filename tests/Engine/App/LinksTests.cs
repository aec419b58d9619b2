/*
 * Checks that Links.Open lets web and mail addresses through and refuses other schemes, paths,
 * options, empty text and null. Its answer has to agree with what the RecordingDevice was given:
 * one opened address for true and none for false, so a refusal cannot still reach the device.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests;

public sealed class LinksTests
{
    [Theory]
    [InlineData("https://example.com/a?b=c&d=e f;rm", true)]
    [InlineData("mailto:help@example.com?subject=Hi", true)]
    [InlineData("HTTP://example.com", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("/usr/bin/env", false)]
    [InlineData("--help", false)]
    [InlineData("market://details?id=x", false)]
    [InlineData("", false)]
    [InlineData(null, false)]
    public void Only_web_and_mail_addresses_are_opened(string? address, bool opens)
    {
        var device = new RecordingDevice();
        using var app = new HeadlessApp(platform: new HostPlatform { Device = device });
        Assert.Equal(opens, Links.Open(address));
        Assert.Equal(opens ? 1 : 0, device.Opened.Count);
    }
}
