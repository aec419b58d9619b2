/// <summary>A record that can be shown as a list.</summary>
public interface IGetList
{
    List<object> GetObjectList();

    string GetID();
}
