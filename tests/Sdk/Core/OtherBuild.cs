/*
 * Gives a test a second ConfigHash, whose different value makes a restarted app count as another
 * build.
 */
#pragma warning disable CS0436 // The class here stands for the one that a build with another configuration would have.
namespace Driftrow.Tests.Sdk
{
    internal static class OtherBuild
    {
        public static Type Hash => typeof(Norvella.Data.Config.ConfigHash);
    }
}

namespace Norvella.Data.Config
{
    public static class ConfigHash
    {
        public const string HashValue = "another build";
    }
}
