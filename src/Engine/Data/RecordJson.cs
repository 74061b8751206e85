using System.Collections;
using System.Globalization;
using Newtonsoft.Json;

namespace Engine;

/// <summary>A record that wants to prepare itself for writing and to work on what was read.</summary>
public interface IRecordEvents
{
    void BeforeWriting();
    void AfterReading();
}

/// <summary>
/// The form in which records are kept: a member for each public field, in the order of declaration with the base class first, without blanks.
/// Enums are numbers, a missing text is "", a missing list is empty, a missing record has its defaults; maps and properties are left out.
/// Reading fills an object over: fields that the text does not name stay as they were, names that the object lacks are skipped.
/// </summary>
public static class RecordJson
{
    const int Deepest = 32;

    public static string Write(object record)
    {
        var text = new StringWriter(CultureInfo.InvariantCulture);
        using var writer = new JsonTextWriter(text) { FloatFormatHandling = FloatFormatHandling.DefaultValue };
        WriteRecord(writer, record);
        return text.ToString();
    }

    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T Read<T>(string json) => (T)Read(typeof(T), json);

    public static object Read(Type type, string json) => Fill(Activator.CreateInstance(type, true), json);

    /// <summary>Reads into a record that is already there.</summary>
    public static object Fill(object record, string json)
    {
        using var reader = new JsonTextReader(new StringReader(json)) { DateParseHandling = DateParseHandling.None };
        if (!reader.Read() || reader.TokenType != JsonToken.StartObject)
            throw new JsonReaderException($"A {record.GetType().Name} should be an object in braces");
        return ReadRecord(reader, record);
    }

    internal static void WriteRecord(JsonWriter writer, object record, int depth = 0)
    {
        if (depth > Deepest)
            throw new JsonWriterException($"{record.GetType().Name} holds itself");
        (record as IRecordEvents)?.BeforeWriting();
        writer.WriteStartObject();
        foreach (var (name, field) in RecordShape.Of(record.GetType()).Fields)
        {
            object value = field.GetValue(record);
            // A chain of records of one class ends somewhere.
            if (value is null && field.FieldType == record.GetType())
                continue;
            writer.WritePropertyName(name);
            WriteValue(writer, value, field.FieldType, depth);
        }
        writer.WriteEndObject();
    }

    static void WriteValue(JsonWriter writer, object value, Type type, int depth)
    {
        if (type == typeof(string))
            writer.WriteValue((string)value ?? "");
        else if (type.IsEnum)
            writer.WriteValue(Convert.ToInt64(value, CultureInfo.InvariantCulture));
        else if (type.IsPrimitive)
            writer.WriteValue(value);
        else if (Values.ItemOf(type) is { } element)
        {
            writer.WriteStartArray();
            if (value is not null)
                foreach (object item in (IList)value)
                    WriteValue(writer, item, element, depth);
            writer.WriteEndArray();
        }
        else
            WriteRecord(writer, value ?? Activator.CreateInstance(type, true), depth + 1);
    }

    /// <summary>The reader stands at the opening brace and ends at the closing one.</summary>
    internal static object ReadRecord(JsonReader reader, object record)
    {
        var shape = RecordShape.Of(record.GetType());
        while (Next(reader) != JsonToken.EndObject)
        {
            if (reader.TokenType != JsonToken.PropertyName)
                continue;
            var field = shape.Find((string)reader.Value);
            Next(reader);
            if (field is not null && ReadValue(reader, field.FieldType, field.GetValue(record)) is { } value)
                field.SetValue(record, value);
            else
                reader.Skip();
        }
        (record as IRecordEvents)?.AfterReading();
        return record;
    }

    /// <returns>Null when the text has something else there: the field keeps what it has.</returns>
    static object ReadValue(JsonReader reader, Type type, object present)
    {
        if (RecordShape.IsSingle(type))
            return ReadSingle(reader.Value, type);
        if (Values.ItemOf(type) is { } element)
            return reader.TokenType == JsonToken.StartArray ? ReadList(reader, type, element) : null;
        return reader.TokenType == JsonToken.StartObject ? ReadRecord(reader, present ?? Activator.CreateInstance(type, true)) : null;
    }

    static object ReadList(JsonReader reader, Type type, Type element)
    {
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(element));
        while (Next(reader) != JsonToken.EndArray)
        {
            object item = ReadValue(reader, element, null);
            if (item is null)
                reader.Skip();
            list.Add(item ?? (element == typeof(string) ? "" : Activator.CreateInstance(element, true)));
        }
        if (!type.IsArray)
            return list;
        var array = Array.CreateInstance(element, list.Count);
        list.CopyTo(array, 0);
        return array;
    }

    /// <summary>Passes over comments: in a list one would count as a row.</summary>
    static JsonToken Next(JsonReader reader)
    {
        while (reader.Read())
            if (reader.TokenType != JsonToken.Comment)
                return reader.TokenType;
        throw new JsonReaderException("The text ends too early");
    }

    static object ReadSingle(object value, Type type)
    {
        if (value is null)
            return null;
        try
        {
            if (type.IsEnum)
                return Enum.ToObject(type, Convert.ToInt64(value, CultureInfo.InvariantCulture));
            return Convert.ChangeType(value is System.Numerics.BigInteger huge ? (double)huge : value, type, CultureInfo.InvariantCulture);
        }
        // Too large a count stays a large one, for its owner to mend, instead of becoming none.
        catch (OverflowException) when (type == typeof(int))
        {
            return Convert.ToString(value, CultureInfo.InvariantCulture).StartsWith('-') ? int.MinValue : int.MaxValue;
        }
        catch (Exception fault) when (fault is FormatException or OverflowException or InvalidCastException)
        {
            return null;
        }
    }
}
