public static class ObjectTools
{
    /// <summary>Null when there is no such public field.</summary>
    public static object GetObjectFieldValue(object obj, string field) => obj.GetType().GetField(field)?.GetValue(obj);

    public static void SetObjectFieldValue(object obj, string field, object value) => obj.GetType().GetField(field)?.SetValue(obj, value);
}
