using QTK;

/// <summary>A dialog that tells everything it goes through.</summary>
[PrefabPath("Prefab/Tests/TalkativeView.prefab")]
public class TalkativeView : BaseViewLogic, IBaseViewAnimation, IBaseViewCounter
{
    public const string Xml = """
        <view class="TalkativeView" isFullScene="false" isPop="true" isBackPressed="true">
          <box name="GrayBg" style="dim" place="fill"/>
          <node name="ContentBg" place="120 368 400 400">
            <box style="panel" place="fill"/>
            <button name="Close" style="button-green" place="100 150 200 100" text="Close" click="CloseViewAin"/>
          </node>
        </view>
        """;

    public static readonly List<string> Story = [];

    public Transform ContentBg;
    public Transform GrayBg;

    public override void OnEnter()
    {
        Story.Add($"enter {viewData}");
        Schedule(_ => Story.Add("tick"), 0.05f, -1, -1);
    }

    public override void OnExit() => Story.Add("exit");
    public override void SetLocalization(int tag, object data) => Story.Add($"texts {tag}");
    public override void OnBeforeShow() => Story.Add("before show");
    public override void OnAfterShow() => Story.Add("after show");
    public override void OnBeforeHide() => Story.Add("before hide");
    public override void OnAfterHide() => Story.Add("after hide");
    public void CloseCountCallBack() => Story.Add($"counted {ViewManager.Instance.openViewIdx}");
    public void EnterAnimation(Action onComplete) => MotionUITools.DoEnterPopUIAnimation(ContentBg, GrayBg, null, onComplete);
    public void ExitAnimation(Action onComplete) => MotionUITools.DoExitPopUIAnimation(ContentBg, GrayBg, onComplete, true);
}
