/*
 * Builds a tester foldout whose labels show the tester mode and the outcome of the last manual
 * download. FillContent looks up the service and creates the labels; the button callbacks use both
 * without a null check, so the buttons are added only when the service was found. The outcome is
 * kept in a field, so a page that is filled again still shows it.
 */
using Driftrow.Engine;
using Driftrow.Engine.Ui;
using Norvella.ApplicationMetadata;
using Norvella.TesterGUI;

namespace Norvella.WebConfigurator;

/// <summary>The tester page that switches the tester mode and downloads the diff on demand.</summary>
public sealed class RemoteConfigTesterGui : ITesterGUIFoldout
{
    private const string StatusPrefix = "Download status: : ";

    private WebConfiguratorService? service;
    private Label? testerModeLabel;
    private Label? downloadResultLabel;
    private bool? lastManualResult;

    public string Name => "Web Configurator";

    private static string CurrentTime => Clock.Now.ToString("T", SystemLocaleProvider.CultureInfo);

    private string TesterModeText => "Tester Mode Status: " + (service!.TesterMode ? "On" : "Off");

    /// <summary>
    /// Null means that no manual download has ended yet and gives "Unknown". The time is read when
    /// the text is built.
    /// </summary>
    private string ResultText =>
        StatusPrefix + (lastManualResult is { } success ? $"{(success ? "Success" : "Failure")} ({CurrentTime})" : "Unknown");

    public void FillContent(IElementFactory factory)
    {
        service = Core.GetService<WebConfiguratorService>();
        if (service == null)
        {
            factory.AddLabel("Web configurator service is not available.");
            return;
        }

        testerModeLabel = factory.AddLabel(TesterModeText);
        factory.AddButton("Toggle Tester Mode", ToggleTesterMode);
        factory.AddButton("Download remote config", Download);
        downloadResultLabel = factory.AddLabel(ResultText);
    }

    private void ToggleTesterMode()
    {
        service!.TesterMode = !service.TesterMode;
        testerModeLabel!.Text = TesterModeText;
    }

    private void Download()
    {
        downloadResultLabel!.Text = $"{StatusPrefix}Downloading... (Started {CurrentTime})";
        service!.DownloadAndApplyConfigDiff(success =>
        {
            // Stored before the label check, so the result is kept even if the page was closed
            // during the download.
            lastManualResult = success;
            if (downloadResultLabel.IsAlive())
                downloadResultLabel.Text = ResultText;
        });
    }
}
