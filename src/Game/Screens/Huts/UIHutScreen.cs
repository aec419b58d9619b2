/// <summary>A hut's menu of purchases. The world stays visible, and the player can walk away.</summary>
public abstract class UIHutScreen : UIListScreen
{
    /// <summary>The hut whose rows are shown.</summary>
    public Hut? building;

    /// <summary>Whether the tutorial hand points at a row.</summary>
    public bool showHelp;

    public int indexForHelp;

    protected override float RowHeight => 253;

    /// <summary>The pointing hands of the rows, in order.</summary>
    protected virtual IEnumerable<SceneObject> Hands => [];

    /// <summary>Shows or hides the pointing hand of a row, now and whenever the screen opens.</summary>
    public void ToggleHelp(int index)
    {
        showHelp = !showHelp;
        indexForHelp = index;
        ShowHelp();
    }

    protected void ShowHelp()
    {
        var row = 0;
        foreach (var hand in Hands)
            hand.SetActive(showHelp && row++ == indexForHelp);
    }

    protected void Open(Hut hut, int rows)
    {
        building = hut;
        Open(rows);
    }
}
