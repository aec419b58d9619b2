/// <summary>
/// Neither method takes a location, so an implementer must know where its state is kept;
/// EntityModule's defaults do nothing.
/// </summary>
public interface ISaveLoad
{
    void Save();

    void Load();
}
