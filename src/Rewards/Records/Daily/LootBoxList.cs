/// <summary>The loot boxes on offer.</summary>
public class LootBoxList : ServerGetList<LootBoxData>
{
    public List<LootBoxData> list = [];

    public override string GetRequestURL() => "getLootBoxData";

    public override List<LootBoxData> GetList() => list;
}
