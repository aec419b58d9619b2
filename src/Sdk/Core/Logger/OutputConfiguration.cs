using Norvella.FilteredLogger.Config;
using Norvella.FilteredLogger.Output;

namespace Norvella.FilteredLogger;

/// <summary>One output of the logger, with its rules ordered from the most precise to the widest.</summary>
internal sealed record OutputConfiguration(ILoggerOutputConfig Config, ILoggerOutput? Output, CategoryConfig[] SortedCategories);
