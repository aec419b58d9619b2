using System.Globalization;

/// <summary>An upgrade that is bought level by level, with a rising price and two effects.</summary>
public class Upgrade
{
    /// <summary>Far above what can be paid for; a higher stored level is invalid.</summary>
    private const int MaxStoredLevel = 1000;

    public readonly EventList onUpgrade = new();
    public UIUpgrade? uiElement;
    public string id = "";
    public Sprite? icon;
    public string displayName = "";
    public Color color;
    public string affectPrefix = "+";
    public string affectSuffix = "%";
    public float baseAffect;
    public float affectMultiplier = 100;
    public string affect2Prefix = "+";
    public string affect2Suffix = "%";
    public float baseAffect2;
    public float affect2Multiplier = 100;

    /// <summary>The number of levels; 0 or less means unlimited.</summary>
    public int maxLevel = -1;

    public float baseCost = 100;
    public float baseExpo = 1.5f;
    public float linearIncrease;
    public RVBehaviour rvBehaviour = RVBehaviour.RV_WHEN_UNAFFORDABLE;
    public int rvMinLevel = 1;
    public int rvFrequency = 5;
    public int level;

    /// <summary>Added to the level for the effects, not for the price.</summary>
    public int levelBoost;

    /// <summary>Whether <see cref="uiElement"/> has been initialized with this upgrade.</summary>
    public bool init;

    /// <summary>When a level is offered for a video.</summary>
    public enum RVBehaviour
    {
        NO_RV = 0,
        RV_EVERY_X_LEVELS = 1,
        RV_WHEN_UNAFFORDABLE = 2,
    }

    public int boostedLevel => level + levelBoost;

    public bool isMaxed => maxLevel > 0 && level >= maxLevel - 1;

    public virtual void Save() => Preferences.SetInt("upgrade." + id, level);

    public virtual void Load() => level = Preferences.GetInt("upgrade." + id) is >= 0 and <= MaxStoredLevel and var stored ? stored : 0;

    /// <summary>Reloads the level and updates the UI row, if there is one.</summary>
    public virtual void Refresh()
    {
        Load();
        if (uiElement.OrNull() is not { } row)
            return;
        if (!init)
            row.Init(this);
        init = true;
        row.Refresh();
    }

    /// <summary>Raises the level, unless that would exceed the maximum. The caller deducts the price.</summary>
    public virtual bool AddProgress(int amount)
    {
        if (maxLevel > 0 && level + amount > maxLevel - 1)
            return false;
        SetLevel(level + amount);
        return true;
    }

    public void ResetUpgrade() => SetLevel(0);

    /// <summary>The price of the next level. Computed in single precision on purpose, to keep the established prices.</summary>
    public virtual double GetCost() => (baseCost * MathF.Pow(baseExpo, level)) + (linearIncrease * level);

    public virtual float GetAffect() => baseAffect + (affectMultiplier * boostedLevel);

    public virtual string GetAffectString() => affectPrefix + FormatNumber(GetAffect()) + affectSuffix;

    public virtual float GetAffect2() => baseAffect2 + (affect2Multiplier * boostedLevel);

    public virtual string GetAffect2String() => affect2Prefix + FormatNumber(GetAffect2()) + affect2Suffix;

    private static string FormatNumber(float value) => value.ToString(CultureInfo.InvariantCulture);

    private void SetLevel(int value)
    {
        level = value;
        Save();
        Refresh();
        onUpgrade.Invoke();
    }
}
