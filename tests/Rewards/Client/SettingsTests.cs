/*
 * Checks how the client's configuration is read: the settings resource is validated when
 * KyrraSettings.instance is first used, and stored class names are turned into objects by
 * BaseContainer and ChildTypeReference. The last test covers the version comparison behind review
 * mode, for which it starts an app of a known version.
 */
using System.IO;
using Driftrow.Engine.Resources;
using KyrraSDK.Bridge;
using KyrraSDK.Interfaces;

namespace Driftrow.Tests;

public sealed class SettingsTests : RewardsApp
{
    [Theory]
    [InlineData("prodUrl", "http://rewards.example/api/v1/", "https")]
    [InlineData("deepLinkURL", "https://elsewhere.example", "loopback")]
    [InlineData("gameId", "misspelt", "unknown field 'gameId'")]
    public void A_wrong_settings_file_is_refused(string key, string value, string complaint)
    {
        // Starts from the valid settings and spoils one key, so the complaint can only stem from
        // that key. The changed text must be registered before the instance is read.
        var file = JsonNode.Parse(ResourceStore.Text(KyrraSettings.Resource)!)!;
        file[key] = value;
        ResourceStore.Register(KyrraSettings.Resource, file.ToString());
        Assert.Contains(complaint, Assert.Throws<InvalidDataException>(() => KyrraSettings.instance).Message);
    }

    [Fact]
    public void A_container_creates_only_classes_of_its_type()
    {
        Assert.NotSame(KyrraSettings.Analytics, KyrraSettings.Analytics);
        Assert.IsType<User>(new BaseContainer<ServerGet> { lastSelectedScriptName = "User" }.GetInstance());
        Assert.Throws<InvalidOperationException>(() =>
            new BaseContainer<IAdHandler> { lastSelectedScriptName = "DummyAdHandler" }.GetInstance()
        );
    }

    [Fact]
    public void A_type_reference_follows_its_stored_name()
    {
        var reference = new ChildTypeReference<ServerGet> { childType = typeof(AvatarGet) };
        Assert.Same(reference.Instance, reference.Instance);
        // Changing the name must drop the cached instance; an unknown name gives null and not an
        // exception.
        reference.SetChildTypeString("KyrraSDK.ShopDataList");
        Assert.IsType<ShopDataList>(reference.Instance);
        reference.SetChildTypeString("Gone");
        Assert.Null(reference.CreateInstance());
    }

    /// <summary>
    /// The rows match System.Version ordering, with the app's 1.4.0 under review if it is at least
    /// the reviewed version: 1.4 &lt; 1.4.0 &lt; 1.4.0.0. Text that is no version, including a
    /// single number, gives null.
    /// </summary>
    [Theory]
    [InlineData("1.4.0", true)]
    [InlineData("1.4", true)]
    [InlineData("1.4.1", false)]
    [InlineData("1.4.0.0", false)]
    [InlineData("1.x", null)]
    [InlineData("0", null)]
    public void Review_mode_compares_versions(string reviewed, bool? isUnderReview)
    {
        using var app = new HeadlessApp(null, new HostPlatform { App = new AppDetails { Version = "1.4.0" } });
        Assert.Equal(isUnderReview, RemoteConfigsManager.IsUnderReview(reviewed));
    }
}
