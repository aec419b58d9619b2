/// <summary>A GET request whose answer is a list.</summary>
public abstract class ServerGetListBase : ServerGet, IGetList
{
    public abstract List<object> GetObjectList();
}
