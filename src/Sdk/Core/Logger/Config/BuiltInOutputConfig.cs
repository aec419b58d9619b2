using Norvella.FilteredLogger.Output;

namespace Norvella.FilteredLogger.Config;

/// <summary>The default output configuration: writes all messages to the engine's console.</summary>
public sealed class BuiltInOutputConfig : ILoggerOutputConfig
{
    public IReadOnlyList<CategoryConfig>? Categories => null;

    public Severity TypeFilter => CategoryConfig.EverySeverity;

    public Type OutputProviderType => typeof(EngineConsoleOutput);

    public bool DisableBuiltInOutput => false;
}
