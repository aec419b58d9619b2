/// <summary>Small helpers for pointers, texts, and placing models by what is seen of them.</summary>
public static partial class GameUtil
{
    /// <summary>Whether a press that begins now is meant for the interface.</summary>
    public static bool IsPointerOverUi() => false; // TODO

    public static void PositionObjectOnFloor(SceneObject item, Vector3 floorPos) { } // TODO

    public static void SizeObjectToFixedWorldSize(SceneObject item, float maxWorldSize) { } // TODO

    public static void SizeObjectToFixedWorldSizeXZ(SceneObject item, float maxWorldSize) { } // TODO

    public static void GizmoString(string text, Vector3 worldPos, int fontSize, Color? colour = null) { }
}
