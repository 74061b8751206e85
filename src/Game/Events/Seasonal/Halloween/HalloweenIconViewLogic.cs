using QTK;

/// <summary>On the closing day it says so in place of the time.</summary>
public sealed class HalloweenIconViewLogic : OfferIconLogic
{
    protected override long? SecondsLeft => Player.halloweenModel.CheckOpen() ? Player.halloweenModel.SecondsLeft : null;

    public override void init() => OnUpdateTime(0, null);

    public override void OnUpdateTime(int tag, object data)
    {
        base.OnUpdateTime(tag, data);
        if (!Player.halloweenModel.IsPlaying)
            TextTime.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.Level_Done);
    }

    protected override void Open() => HalloweenViewLogic.Open();
}
