/// <summary>One element of a list response.</summary>
public abstract class ServerGetListItem : ServerDataBaseClass
{
    public string id = "";

    public override string GetID() => id;

    public virtual void OnCreatedOrRefreshed() { }
}
