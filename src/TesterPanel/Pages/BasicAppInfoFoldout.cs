/*
 * Lists facts read once, when the page is filled. Plain labels serve for reading, while the values
 * likely to be needed elsewhere, such as versions and paths, can be copied.
 */
namespace Norvella.TesterGUI;

/// <summary>The page with facts about the app, the machine and the engine.</summary>
public sealed class BasicAppInfoFoldout : ITesterGUIFoldout
{
    public string Name => "Basic App Info";

    public void FillContent(IElementFactory factory)
    {
        factory.AddLabel($"System region: {AppInfo.Region}");
        factory.AddLabel($"System language: {AppInfo.Language}");
        factory.AddLabel($"Platform: {AppInfo.Platform}");
        // The line is left out when no installer is known.
        if (!string.IsNullOrEmpty(AppInfo.Installer))
            factory.AddLabel($"Installer: {AppInfo.Installer}");
        factory.AddLabel($"Company name: {AppInfo.CompanyName}");
        factory.AddCopiableValue("Product Name", AppInfo.ProductName);
        factory.AddCopiableValue("Engine Version", typeof(Host).Assembly.GetName().Version?.ToString(3));
        factory.AddCopiableValue("Operating System", AppInfo.OperatingSystem);
        factory.AddCopiableValue("Version:", AppInfo.Version);
        factory.AddCopiableValue("Persistent Data Path", AppInfo.PersistentDataPath);
        factory.AddCopiableValue("Console log path", Host.Current.Platform.LogFile?.Path);
    }
}
