namespace KyrraSDK.UI;

/// <summary>Arranges copies of an item in rows of fixed length, as children of this object.</summary>
public sealed class UIGridBuilder : Component
{
    public Template rowTemplate = null!;

    /// <summary>The number of items per row.</summary>
    public int limit = 3;

    public readonly List<UiElement> groups = [];

    /// <summary>Replaces all rows. A last row that is exactly full is followed by an empty one.</summary>
    /// <param name="startOffset">The number of cells in the first row that count as occupied.</param>
    /// <param name="limitOffset">Has no effect.</param>
    public List<SceneObject> BuildGrid(Template item, int count, int startOffset = 0, int limitOffset = 0)
    {
        groups.DestroyAll();
        CreateGroup();
        var created = new List<SceneObject>();
        for (var i = 0; i < count; i++)
        {
            created.Add(item.Build(groups[^1].Transform));
            if (++startOffset < limit)
                continue;
            CreateGroup();
            startOffset = 0;
        }

        return created;
    }

    public void CreateGroup() => groups.Add(rowTemplate.Build<UiElement>(Transform));
}
