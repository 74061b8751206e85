namespace QTK;

/// <summary>A record: public fields that are kept and sent as they stand.</summary>
public class BaseVO
{
    public string ToJson() => RecordJson.Write(this);

    /// <summary>Takes over what the text names; everything else stays as it is.</summary>
    public void FromJsonOverwrite(string json) => RecordJson.Fill(this, json);
}
