namespace Norvella.ModuleInfo;

/// <summary>The format of the module installer's list of installed modules.</summary>
public static class InstallerXml
{
    public sealed class InstalledModules
    {
        public Modules moduleRoot = new();
    }

    public sealed class Modules
    {
        public Module[] modules = [];
    }

    public sealed class Module
    {
        public string Id = "";
        public string version = "";
        public string subscriptionStream = "";
    }
}
