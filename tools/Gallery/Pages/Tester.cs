using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Norvella;
using Norvella.TesterGUI;

namespace Driftrow.Gallery.Pages;

/// <summary>The tester panel above the game.</summary>
public static class Tester
{
    /// <summary>Opens the page that the environment variable TESTER_PAGE names, else the console's.</summary>
    public static void Panel()
    {
        Norvella.Utility.Application.IsTesterBuild = true;
        Scenes.Load(SceneCatalog.First);
        new StringParam(DocumentBinding.LastPageKey).Value = Environment.GetEnvironmentVariable("TESTER_PAGE") ?? "Console";
        Core.GetService<ITesterGUIService>()!.Show();
    }
}
