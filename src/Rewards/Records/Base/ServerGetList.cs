/// <summary>A GET request whose response is a list of one item type. A top-level JSON array fills the field named <c>list</c>.</summary>
public abstract class ServerGetList<T> : ServerGetListBase
    where T : ServerGetListItem, new()
{
    public abstract List<T> GetList();

    public override List<object> GetObjectList() => [.. GetList()];
}
