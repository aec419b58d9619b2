/*
 * Offers tester buttons for starting the plug-in, for login and for a test event, or just a label
 * when there is no Facebook service. The service is looked up when the content is filled, and the
 * buttons keep using that instance.
 */
using Norvella.TesterGUI;

namespace Norvella.Facebook;

public sealed class FacebookFoldout : ITesterGUIFoldout
{
    public string Name => "Facebook";

    public void FillContent(IElementFactory factory)
    {
        if (Core.GetService<IFacebookService>() is not { } service)
        {
            factory.AddLabel("Facebook service is not available.");
            return;
        }

        factory.AddSubFactory("Initialize").AddButton("Initialize", service.InitializeSdk);
        var login = factory.AddSubFactory("Login");
        // Asks for no permissions. With FacebookService, a result is logged only if the plug-in
        // has started, as the login is otherwise dropped.
        login.AddButton(
            "Login",
            () =>
                service.FacebookLogin(
                    [],
                    result => Log.InfoFormat("FACEBOOK LOGGED IN? :: {0} whole result {1}", result.IsLoggedIn, result)
                )
        );
        login.AddButton("Is Login In", () => Log.InfoFormat("FACEBOOK LOGGED IN? :: {0}", service.IsLoggedIn));
        login.AddButton("Logout", service.FacebookLogout);
        factory.AddSubFactory("Events").AddButton("Send test event", () => service.LogEvent("Test event"));
    }
}
