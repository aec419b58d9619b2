/// <summary>A function that an internal link may call.</summary>
public sealed class InternalURLFunction
{
    public string functionName = "";
    public readonly EventList<string> function = new();

    public void Call(string param) => function.Invoke(param);
}
