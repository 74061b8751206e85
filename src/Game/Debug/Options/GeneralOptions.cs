/*
 * Gathers switches, readings and buttons for the whole game, most of which pass straight on to a
 * manager or model. The class has no category of its own, so options name theirs one by one or go
 * without. The speed takes two steps: GameSpeed holds the number typed, and SetSpeed gives it to
 * the clock.
 */
using QTK;

/// <summary>Options that belong to no feature.</summary>
public sealed class GeneralOptions : DeveloperOptions
{
    [Option("报错弹板", "Show errors in a dialog")]
    public bool ErrorPopSwitch
    {
        get => Player.userDataModel.errorPopTipSwitch;
        set
        {
            Player.userDataModel.errorPopTipSwitch = value;
            Log.W("报错弹板是否显示:" + value + " (whether errors pop up)");
        }
    }

    /// <summary>Only its beginning: the whole of it opens the game on the server. It can be edited only to be copied.</summary>
    [OptionCategory("设备号", "Device"), Option("", "The device's id")]
    public string DeviceID
    {
        // The range needs an id of at least eight characters and throws on a shorter one.
        get => SDKManager.Instance.nativeManager.GetDeviceID()[..8] + "…";
        // Whatever is typed is dropped, so the next reading shows the same beginning again.
        set { }
    }

    /// <summary>
    /// Holds only what was typed and doesn't show the clock's present speed. It starts at 0, so
    /// pressing the button before typing sets the scale to 0.
    /// </summary>
    [OptionCategory("调整倍速", "Speed"), Option("倍速", "Speed")] public float GameSpeed { get; set; }

    [OptionCategory("当前玩法", "Gameplay"), Option("AB玩法", "The gameplay of the A/B group")] public string gamePlayName => ABTest.gamePlayName;

    [OptionCategory("<color=#00ff00>下载状态</color>", "Download"), Option("是否完成", "Complete")]
    public string DownLoadFinish => StaticDataManager.instance.IsLoadFinish(false).ToString();

    /// <summary>
    /// Asks at each reading, as a video can become ready or be used up while the panel is open.
    /// </summary>
    [OptionCategory("广告", "Advertisements"), Option("视频是否填充", "A video is ready")]
    public string IsVideoReady => SDKManager.Instance.IsRewardVideoReady() ? "true" : "false";

    /// <summary>
    /// Acts on the whole store at once, which also takes the names kept there by GuideDebug.
    /// </summary>
    [Option("清楚缓存", "Delete all that is saved")] public void ClearCache() => Store.DeleteAll();
    [Option("多语言切换", "Choose a language")] public void SetLang() => ViewManager.Instance.ShowView<ChooseLanguageLogic>(null, ViewManager.ViewLayer.POP, true);
    [Option("一键完成所有指引", "Finish all guides")] public void FinishGuide() => GuideManager.Instance.FinishAllGuide();
    [Option("一键放菜", "Put out all dishes")] public void PutFood() => NpcManager.Instance.AddAllFood();
    /// <summary>
    /// The same request that DateOptions makes when the date is moved away from the main scene;
    /// here it leaves the date alone.
    /// </summary>
    [Option("拉取服务器活动数据", "Fetch the events")] public void PullServerActivity() => ActivityManager.Instance.RequestActivityList("");
    [Option("重置评分状态", "Forget the rating")] public void ResetFiveStar() => Player.userDataModel.setIsRated(false);
    /// <summary>
    /// A speed below 0 is raised to 0, so -1 stops the scaled time and 2.5 stays 2.5.
    /// </summary>
    [OptionCategory("调整倍速"), Option("设置倍速", "Set the speed")] public void SetSpeed() => Clock.Scale = Math.Max(0, GameSpeed);

    [OptionCategory("广告"), Option("播放", "Play one")]
    public void PlayVideo()
    {
        Log.W("PlayVideo");
        // The callback only logs and gives no reward. When the first log line appears without this
        // one, the video was asked for but its callback hasn't run.
        SDKManager.Instance.ShowRewardVdeo("0", static () => Log.I("播放完成！ (watched to its end)"));
    }
}
