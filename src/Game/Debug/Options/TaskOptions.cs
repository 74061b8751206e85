/// <summary>Jumps between the days, and lets the tasks play by themselves.</summary>
[OptionCategory("自动跑任务", "Tasks by themselves")]
public sealed class TaskOptions : DeveloperOptions
{
    /// <summary>
    /// The settings of the automatic run live in this singleton. The properties below read and
    /// write through it, so the menu shows what the runner holds.
    /// </summary>
    static QZStoryAutoRun Runner => QZStoryAutoRun.Instance;

    [Option("任务debug", "Empty the list"), OptionCategory("任务", "Tasks")]
    public void SetTaskDebug() => Player.townTaskModel.debug_SetIsDebug();

    /// <summary>
    /// The state is read from the model each time, so it shows whether the button above took
    /// effect.
    /// </summary>
    [Option("状态", "Emptied"), OptionCategory("任务", "Tasks")]
    public string IsTaskDebug => OnOrOff(Player.townTaskModel.debug_GetIsDebug());

    /// <summary>
    /// Typing a day or an index changes nothing by itself; this button hands over both together.
    /// Day 3 with index 2 asks for the third day with two tasks done.
    /// </summary>
    [Option("设置", "Jump there"), OptionCategory("任务天数", "Task day")]
    public void SetTaskDay() => Player.townTaskModel.SetTaskDay(TaskDay, TaskIndex);

    [Option("任务天数", "Day"), OptionCategory("任务天数", "Task day")] public int TaskDay { get; set; } = 1;
    [Option("第几个任务", "Tasks done"), OptionCategory("任务天数", "Task day")] public int TaskIndex { get; set; }

    [Option("对话方式", "Dialogs")] public ClickDialogType DialogType { get => Runner.GetDialogType(); set => Runner.SetDialogType(value); }
    [Option("状态", "Running")] public string IsRunAutoRunTask => OnOrOff(Runner.GetIsRun());
    [Option("速度倍率", "Speed")] public int TimerScale { get => Runner.GetTimerScale(); set => Runner.SetTimerScale(value); }
    [Option("装扮类型", "Looks")] public CosPlayType mCosPlayType { get => Runner.GetCosPlay(); set => Runner.SetCosPlay(value); }
    /// <summary>
    /// StartAuto gets no arguments, so set dialogs, speed and looks on the runner through the
    /// properties above before pressing this.
    /// </summary>
    [Option("开启", "Start")] public void StartAutoTask() => Runner.StartAuto();
    [Option("停止", "Stop")] public void StopAutoTask() => Runner.StopAuto();

    static string OnOrOff(bool isOn) => isOn ? "开启" : "关闭";
}
