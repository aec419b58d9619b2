/// <summary>A GET request whose response is a list.</summary>
public abstract class ServerGetListBase : ServerGet, IGetList
{
    public abstract List<object> GetObjectList();
}
