using Norvella.FilteredLogger.Config;

namespace Norvella.FilteredLoggerConfigurator.Configuration;

/// <summary>A named group of log categories. The two flags only affect configuration editors.</summary>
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
