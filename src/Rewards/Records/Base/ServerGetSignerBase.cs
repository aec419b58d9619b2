/// <summary>A request for the one-time key of a signed POST.</summary>
public abstract class ServerGetSignerBase : ServerGet
{
    public string? key;
}
