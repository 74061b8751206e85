using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <summary>A move or a zoom of the camera. Its keys count from the start of the story, not from its own.</summary>
public class CinemaClipCurve : TimelineAction
{
    public float endTime;
    [NonSerialized] public List<CurveData> curveData = [];
    public new StoryCamera Actor;
    public string cameraBehaviour = "", cameraTransform = "";
    /// <summary>Its first key takes the camera's own place or zoom: no file can know where the player or a build has left it.</summary>
    public bool startsAtCamera;

    public override void Init(JObject data, TrackGroup group)
    {
        foreach (var entry in (data["curveData"] as JArray ?? []).OfType<JObject>())
        {
            var curves = RecordJson.Read<CurveData>(entry.ToString(Formatting.None));
            (curves.Curve1, curves.Curve2) = (Read(entry["Curve1"]), Read(entry["Curve2"]));
            curveData.Add(curves);
        }
        Register();
        Actor = Manager.GetStoryCamera();
    }

    public void SampleTime(float time)
    {
        if (!Actor.Exists() || time < fireTime || time > EndTime)
            return;
        if (startsAtCamera)
            TakeOver();
        foreach (var curves in curveData)
        {
            if (curves.PropertyName.Length == 0)
                continue;
            if (curves.Type == CurveData.Zoom)
                Actor.SetCameraScale_Story(curves.Curve1.Evaluate(time));
            else if (curves.Type == CurveData.Position)
                Actor.MoveCamera(new(curves.Curve1.Evaluate(time), curves.Curve2.Evaluate(time)));
        }
    }

    /// <returns>A number or a pair; null for the other kinds of value.</returns>
    public object evaluate(CurveData memberData, float time) => (PropertyTypeInfo)memberData.PropertyType switch
    {
        PropertyTypeInfo.Double or PropertyTypeInfo.Float or PropertyTypeInfo.Int or PropertyTypeInfo.Long => memberData.Curve1.Evaluate(time),
        PropertyTypeInfo.Vector2 => new Vector2(memberData.Curve1.Evaluate(time), memberData.Curve2.Evaluate(time)),
        _ => null,
    };

    void TakeOver()
    {
        startsAtCamera = false;
        foreach (var curves in curveData)
        {
            curves.Curve1 = From(curves.Type == CurveData.Zoom ? Actor.StoryScale : Actor.Transform.Position.X, curves.Curve1);
            curves.Curve2 = From(Actor.Transform.Position.Y, curves.Curve2);
        }

        static AnimationCurve From(float start, AnimationCurve curve) => new([.. curve.Keys.Select((key, i) => i == 0 ? key with { Value = start } : key)]);
    }

    static AnimationCurve Read(JToken curve) => new([.. ((curve as JObject)?["keys"] as JArray ?? []).OfType<JObject>().Select(ReadKey)]);

    static CurveKey ReadKey(JObject key) => new(
        StoryClasses.NumberOf(key["time"]), StoryClasses.NumberOf(key["value"]),
        StoryClasses.NumberOf(key["inTangent"]), StoryClasses.NumberOf(key["outTangent"]));
}
