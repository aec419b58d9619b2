using Norvella.FilteredLogger.Config;
using Norvella.FilteredLogger.Output;

namespace Norvella.FilteredLogger;

/// <summary>One output of the logger, with its category filters sorted from most to least specific.</summary>
internal sealed record OutputConfiguration(ILoggerOutputConfig Config, ILoggerOutput? Output, CategoryConfig[] SortedCategories);
