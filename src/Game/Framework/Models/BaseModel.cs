using System.Globalization;

namespace QTK;

/// <summary>A part of the player's state. It keeps itself under keys of its own and lives as long as the game.</summary>
public class BaseModel
{
    public virtual void InitModel() { }
    public virtual void ParseDataFromDB() { }
    public virtual void ParseDataFromServer(string json) { }

    public virtual void SaveItem(string key, string value) => Store.Set(key, value);
    protected void SaveNumber(string key, int number) => SaveItem(key, number.ToString(CultureInfo.InvariantCulture));
    /// <summary>The stored text, "" when there is none.</summary>
    public virtual string GetItem(string key) => Store.Get(key);
    public virtual void RemoveItem(string key) => Store.Delete(key);

    public string ListToJson<T>(List<T> l) => RecordJson.Write(new Serialization<T> { target = l });
    public List<T> ListFromJson<T>(string str) => RecordJson.Read<Serialization<T>>(str).target;
    public string DicToJson<TKey, TValue>(Dictionary<TKey, TValue> dic)
        => RecordJson.Write(new Serialization<TKey, TValue> { target = dic });
    public Dictionary<TKey, TValue> DicFromJson<TKey, TValue>(string str) => RecordJson.Read<Serialization<TKey, TValue>>(str).target;

    /// <summary>Reads a stored record over the one that is there.</summary>
    /// <inheritdoc cref="Restore(string, Action{string})" path="/returns"/>
    protected bool Restore(string key, object record) => Restore(key, text => RecordJson.Fill(record, text));

    /// <summary>Hands a stored text to its reader. One that can't be read is kept under another name: the next save would cover it.</summary>
    /// <returns>Whether the state was restored.</returns>
    protected bool Restore(string key, Action<string> read)
    {
        string text = GetItem(key);
        if (string.IsNullOrEmpty(text))
            return false;
        try
        {
            read(text);
            return true;
        }
        catch (Exception fault)
        {
            PutAside(key, text);
            Store.Damage = StoreDamage.Lost;
            Log.E($"[{GetType().Name}] {key} can't be read and was put aside: {fault.Message}");
            return false;
        }
    }

    /// <summary>Brings a number that was read into its range, and logs it if it was outside.</summary>
    /// <returns>Whether it had to be changed, and should be saved.</returns>
    public static bool Mend(ref int value, int least, int most, string what)
        => (value < least || value > most) && Replace(ref value, Math.Clamp(value, least, most), what);

    /// <summary>Puts a sound number in place of one that was read and can't be, and logs it.</summary>
    /// <returns>True, to be joined with the answers of <see cref="Mend"/>.</returns>
    public static bool Replace(ref int value, int sound, string what)
    {
        Log.W($"[Save] {what} was {value} and is now {sound}");
        value = sound;
        return true;
    }

    /// <summary>Another text that went the same way stays as well.</summary>
    void PutAside(string key, string text)
    {
        string aside = key + ".unreadable";
        for (int i = 2; GetItem(aside) is { Length: > 0 } older && older != text; i++)
            aside = $"{key}.unreadable{i}";
        SaveItem(aside, text);
    }
}
