namespace Norvella;

/// <summary>Decides whether patches of the configuration may change it.</summary>
public interface IExternalUpdateController
{
    bool WantsExternalUpdates { get; }
}
