/*
 * Shows the app's identifiers on a tester page, taken from the running app, the metadata service
 * and the configuration.
 */
using Driftrow.Engine;
using Norvella.TesterGUI;

namespace Norvella.ApplicationMetadata;

public sealed class ApplicationMetadataFoldout : ITesterGUIFoldout
{
    public string Name => "Application Metadata";

    public void FillContent(IElementFactory factory)
    {
        factory.AddCopiableValue("App identifier", AppInfo.Identifier);
        // The pattern fails for a missing service and also for an empty identifier, which is its
        // value until the service's Initialize has run.
        if (Core.GetService<IApplicationMetadataService>() is { StoreApplicationIdentifier.Length: > 0 } service)
        {
            factory.AddCopiableValue("StoreApplicationIdentifier", service.StoreApplicationIdentifier);
        }
        else
        {
            factory.AddLabel("StoreApplicationIdentifier: No metadata service or value not set");
        }

        var node = Core.Config.GetConfigNode<ApplicationMetadataConfigNode>(ApplicationMetadataConfigNode.ConfigKey);
        factory.AddCopiableValue("AppStore Id (meta)", node.appStoreId);
    }
}
