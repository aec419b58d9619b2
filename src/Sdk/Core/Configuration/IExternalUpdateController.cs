namespace Norvella;

/// <summary>Lets a settings object opt out of being updated by configuration patches.</summary>
public interface IExternalUpdateController
{
    bool WantsExternalUpdates { get; }
}
