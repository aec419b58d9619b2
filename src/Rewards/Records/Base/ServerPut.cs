/// <summary>A PUT request, which has no body.</summary>
public abstract class ServerPut : ServerData;
