/// <summary>How many curves a value needs, and what a curve editor calls and colours them.</summary>
public static class VantorPropertyTypeInfo
{
    /// <summary>
    /// Matched by exact type; one that is not listed becomes None and needs no curves.
    /// </summary>
    static readonly Dictionary<Type, PropertyTypeInfo> kinds = new()
    {
        [typeof(int)] = PropertyTypeInfo.Int,
        [typeof(long)] = PropertyTypeInfo.Long,
        [typeof(float)] = PropertyTypeInfo.Float,
        [typeof(double)] = PropertyTypeInfo.Double,
        [typeof(Vector2)] = PropertyTypeInfo.Vector2,
        [typeof(Vector3)] = PropertyTypeInfo.Vector3,
        [typeof(Vector4)] = PropertyTypeInfo.Vector4,
        [typeof(Quaternion)] = PropertyTypeInfo.Quaternion,
        [typeof(Color)] = PropertyTypeInfo.Color,
    };

    static readonly Color[] plainColors = [Color.Red, Color.Green, Color.Blue, Color.Yellow];
    /// <summary>
    /// Three colours, one for each axis, so an index of 3 must not get here; GetCurveColor keeps
    /// the axis below that.
    /// </summary>
    static readonly Color[] turnColors = [new(1, 0, 1), Color.Yellow, new(0, 1, 1)];
    static readonly Color[] scaleColors = [new(0.6745f, 0.4392f, 0.4588f), new(0.447f, 0.6196f, 0.4588f), new(0.447f, 0.4392f, 0.7294f)];

    public static PropertyTypeInfo GetMappedType(Type type) => kinds.GetValueOrDefault(type, PropertyTypeInfo.None);
    /// <summary>
    /// For the number kept in CurveData.PropertyType; one outside the enum gives 0.
    /// </summary>
    public static int GetCurveCount(int p) => GetCurveCount((PropertyTypeInfo)p);

    public static int GetCurveCount(PropertyTypeInfo info) => info switch
    {
        PropertyTypeInfo.Double or PropertyTypeInfo.Float or PropertyTypeInfo.Int or PropertyTypeInfo.Long => 1,
        PropertyTypeInfo.Vector2 => 2,
        PropertyTypeInfo.Vector3 => 3,
        PropertyTypeInfo.Vector4 or PropertyTypeInfo.Quaternion or PropertyTypeInfo.Color => 4,
        _ => 0,
    };

    /// <summary>
    /// A single curve is "value". Otherwise the index picks a letter: 2 is "b" for a Color and "z"
    /// for a Vector3. An index outside 0 to 3 gives "x", and it is not checked against the curve
    /// count.
    /// </summary>
    public static string GetCurveName(PropertyTypeInfo info, int i)
        => GetCurveCount(info) == 1 ? "value" : i is < 0 or > 3 ? "x" : (info == PropertyTypeInfo.Color ? "rgba" : "xyzw")[i].ToString();

    public static Color GetCurveColor(int i) => i is >= 0 and < 4 ? plainColors[i] : Color.White;

    public static Color GetCurveColor(string Type, string PropertyName, string label, int i)
    {
        // Curves that do not belong to a transform are coloured by index alone.
        if (Type != CurveData.Position)
            return GetCurveColor(i);
        var colors = PropertyName switch
        {
            "localPosition" or "position" => plainColors,
            "localEulerAngles" => turnColors,
            "localScale" => scaleColors,
            _ => null,
        };
        // Takes the higher of the label's axis and the index, where an index of 3 or more counts
        // as -1: label "y" with index 0 gives 1, label "w" with index 3 gives -1 and so white.
        int axis = Math.Max(Array.IndexOf(["x", "y", "z"], label), i < 3 ? i : -1);
        return colors is null || axis < 0 ? Color.White : colors[axis];
    }

    /// <summary>The engine has no lights: a light's curves are a transform's.</summary>
    public static Type GetVantorType(string typeName) => typeName == "Camera" ? typeof(Camera) : typeof(Transform);
}
