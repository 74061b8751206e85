using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>
/// The general form: every public field and property, maps as objects with their keys as text, null as JSON's null. Reading minds no case and adds to
/// lists that a constructor has filled. Free objects (<see cref="JObject"/>) keep the order of their members and every value as it was written.
/// </summary>
public static class Json
{
    static readonly JsonSerializerSettings settings = new()
    {
        // A text that looks like a date is a text.
        DateParseHandling = DateParseHandling.None,
        Converters = [new PlainValues()],
    };

    public static string Write(object value, bool indented = false)
        => JsonConvert.SerializeObject(value, indented ? Formatting.Indented : Formatting.None, settings);

    /// <exception cref="JsonException">The text can't be a T.</exception>
    public static T Read<T>(string json) => JsonConvert.DeserializeObject<T>(json, settings);

    /// <summary>Whatever the text holds, to be looked through by name.</summary>
    public static JToken Parse(string json) => Read<JToken>(json);

    /// <summary>Vectors and colours look the same in both forms.</summary>
    sealed class PlainValues : JsonConverter
    {
        public override bool CanConvert(Type type) => RecordShape.IsPlainValue(type);

        public override void WriteJson(JsonWriter writer, object value, JsonSerializer serializer) => RecordJson.WriteRecord(writer, value);

        public override object ReadJson(JsonReader reader, Type type, object present, JsonSerializer serializer)
            => reader.TokenType == JsonToken.StartObject ? RecordJson.ReadRecord(reader, present ?? Activator.CreateInstance(type)) : present;
    }
}
