/// <summary>A GET request whose answer is a list of one item type. A bare array fills the field named <c>list</c>.</summary>
public abstract class ServerGetList<T> : ServerGetListBase
    where T : ServerGetListItem, new()
{
    public abstract List<T> GetList();

    public override List<object> GetObjectList() => [.. GetList()];
}
