namespace Driftrow.Tests.EndToEnd;

/// <summary>A test that needs a virtual X screen, which only Linux has.</summary>
internal sealed class ScreenFactAttribute : FactAttribute
{
    public ScreenFactAttribute() => Skip = OperatingSystem.IsLinux() ? null : "Needs Xvfb.";
}
