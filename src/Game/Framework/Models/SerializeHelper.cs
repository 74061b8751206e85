using Newtonsoft.Json;

namespace QTK;

/// <summary>For what records can't express: maps, free objects, things that may be missing.</summary>
public static class SerializeHelper
{
    public static string ToJson<T>(T obj, Formatting formatting = Formatting.None) => Json.Write(obj, formatting == Formatting.Indented);
    public static T FromJson<T>(string json) => Json.Read<T>(json);

    public static string SaveJson<T>(T obj, string path)
    {
        string json = ToJson(obj);
        File.WriteAllText(path, json);
        return json;
    }

    public static T LoadJson<T>(string path) => FromJson<T>(File.ReadAllText(path));
}
