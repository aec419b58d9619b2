using System.Globalization;
using System.IO;
using System.Net.Http;
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Desktop;
using Driftrow.Engine.Desktop.Window;
using Driftrow.Engine.Storage;

namespace Driftrow;

internal static class Program
{
    private static int Main(string[] arguments)
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
        if (!Display.IsThere())
        {
            Console.Error.WriteLine("Driftrow needs a display. Without one, ./play starts it on a virtual screen.");
            return 1;
        }

        var options = LaunchOptions.Read(arguments);
        var folders = Folders.OfPlayer("Driftrow");
        using var log = new LogFile(folders.Logs);
        using var window = new DesktopWindow("Driftrow", Path.Combine(folders.UserData, "window.json"));
        using var network = new SocketsHttpHandler();
        var picture = new DesktopPicture();
        var host = new Host(new HostBorders
        {
            Folders = folders,
            LogFile = log,
            Picture = picture,
            Preferences = new PreferenceFile(folders.UserData),
            Web = network,
            Window = window,
        });
        SceneCatalog.Register();
        Scenes.Load(SceneCatalog.First);
        if (options.PicturePath != null) Photographer.Start(picture, options.PicturePath, options.PictureAfter);
        DesktopLoop.Run(host, window);
        return 0;
    }
}
