/// <summary>
/// Debug menu entries for two seasonal events. One button hands a New Year combo and its count to
/// newYearModel; the Easter entries show which item the eggs are and change how many there are.
/// </summary>
[OptionCategory("元旦活动Combo数", "New Year's combos")]
public sealed class NewYearAndEasterOptions : DeveloperOptions
{
    const string Easter = "<color=#00ff00>基础数据修改复活节</color>";

    [Option("combo名", "Combo; 0 is the full one")] public int comboName { get; set; }
    [Option("Combo数量", "How often")] public int comboNum { get; set; }
    [Option("设置", "Set")] public void SetNewYearComboNum() => Player.newYearModel.DeveloperOptionText(comboName, comboNum);

    [OptionCategory(Easter, "Easter"), Option("复活节彩蛋ID", "The egg's item")]
    public int EasterEggsId => Player.commonEasterConversionModel.GetConversionCurrencyId();

    /// <summary>
    /// The eggs are counted as an ordinary item under the ID that the conversion model gives, so
    /// reading and setting go through the shared item helpers.
    /// </summary>
    [OptionCategory(Easter), Option("复活节彩蛋数量", "Eggs")]
    public int EasterEggsNum { get => CountOf(EasterEggsId); set => SetCount((EItemID)EasterEggsId, value, "命令设置复活节彩蛋数量数量成功:"); }
}
