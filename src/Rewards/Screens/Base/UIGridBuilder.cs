namespace KyrraSDK.UI;

/// <summary>Lays copies of one item into rows of a fixed length, below its own object.</summary>
public sealed class UIGridBuilder : Component
{
    public Template rowTemplate = null!;

    /// <summary>Items in a row.</summary>
    public int limit = 3;

    public readonly List<UiElement> groups = [];

    /// <summary>Replaces all rows. A last row that is exactly full is followed by an empty one.</summary>
    /// <param name="startOffset">Places of the first row that count as taken.</param>
    /// <param name="limitOffset">Has no effect.</param>
    public List<SceneObject> BuildGrid(Template item, int count, int startOffset = 0, int limitOffset = 0)
    {
        groups.DestroyAll();
        CreateGroup();
        var made = new List<SceneObject>();
        for (var i = 0; i < count; i++)
        {
            made.Add(item.Build(groups[^1].Transform));
            if (++startOffset < limit)
                continue;
            CreateGroup();
            startOffset = 0;
        }

        return made;
    }

    public void CreateGroup() => groups.Add(rowTemplate.Build<UiElement>(Transform));
}
