namespace Norvella;

/// <summary>
/// Sets whether a service's failure to start fails the SDK's initialization. The attribute on the identifying type takes precedence.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface, Inherited = false)]
public sealed class ServiceInitializationConfigurationAttribute : Attribute
{
    public bool FailCoreInitializationOnServiceInitializationFail { get; set; }
}
