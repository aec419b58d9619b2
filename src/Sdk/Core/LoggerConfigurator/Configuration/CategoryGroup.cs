using Norvella.FilteredLogger.Config;

namespace Norvella.FilteredLoggerConfigurator.Configuration;

/// <summary>Categories that belong together; the two flags only steer editing tools.</summary>
public sealed class CategoryGroup
{
    public bool disableNameChanges;
    public bool disableCategoriesChanges;
    public string name = "New Group";
    public List<CategoryConfig> categories = [];

    public CategoryGroup() { }

    public CategoryGroup(string name, bool disableCategoriesChanges = false)
    {
        this.name = name;
        this.disableCategoriesChanges = disableCategoriesChanges;
        disableNameChanges = true;
    }
}
