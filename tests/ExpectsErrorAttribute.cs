namespace Driftrow.Tests;

/// <summary>Lets a test, or all tests of a class, log errors that contain one of these texts.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method, AllowMultiple = true)]
internal sealed class ExpectsErrorAttribute(params string[] fragments) : Attribute
{
    public bool Matches(string error) => fragments.Any(error.Contains);
}
