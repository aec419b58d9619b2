namespace Norvella.WebConfigurator.Testing;

/// <summary>Creates the test tools at the SDK's start. Each does nothing unless its remote flag is on.</summary>
[InitializeAfterServices(typeof(WebConfiguratorService), typeof(UploadConfigDiffService))]
public sealed class WebConfiguratorTestToolsService : CoreService
{
    private readonly DiffDownloadDurationTestHandler durationHandler = new();

    protected override void Initialize()
    {
        new UploadConfig().Initialize();
        Core.GetService<WebConfiguratorService>()?.DiffResponseReceived += durationHandler.TrySendDiffDownloadReport;
    }

    protected override void Deinitialize() =>
        Core.GetService<WebConfiguratorService>()?.DiffResponseReceived -= durationHandler.TrySendDiffDownloadReport;
}
