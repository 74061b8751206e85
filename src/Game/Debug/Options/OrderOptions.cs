/// <summary>
/// Reads and sets the player's counts in the ice cream van and takeaway events. The models take
/// additions for letters and pizzas, so those setters work out the difference between the wanted
/// and the present count and add it, while the two progress values are set directly. The log
/// therefore shows a difference for items and the new value for progress.
/// </summary>
[OptionCategory("餐车活动", "Ice cream van")]
public sealed class OrderOptions : DeveloperOptions
{
    const string TakeawayHeading = "<color=#00ff00>基础数据修改外卖</color>";

    static DiningCarModel Car => Player.diningCarModel;
    static TakeawayModel Takeaway => Player.takeawayModel;

    /// <summary>
    /// The getters' indexes 0 to 4 have to equal the numbers of the IceCreamElement members,
    /// because SetLetters casts the element to an index for reading and adding.
    /// </summary>
    [Option("拥有A数", "Letters A")] public int DiningCarItemNumA { get => Car.GetOwnDataByIdx(0); set => SetLetters(IceCreamElement.element_A, value); }
    [Option("拥有E数", "Letters E")] public int DiningCarItemNumE { get => Car.GetOwnDataByIdx(1); set => SetLetters(IceCreamElement.element_E, value); }
    [Option("拥有I数", "Letters I")] public int DiningCarItemNumI { get => Car.GetOwnDataByIdx(2); set => SetLetters(IceCreamElement.element_I, value); }
    [Option("拥有O数", "Letters O")] public int DiningCarItemNumO { get => Car.GetOwnDataByIdx(3); set => SetLetters(IceCreamElement.element_O, value); }
    [Option("拥有U数", "Letters U")] public int DiningCarItemNumU { get => Car.GetOwnDataByIdx(4); set => SetLetters(IceCreamElement.element_U, value); }

    [Option("进度值", "Orders served")]
    public int DiningCarProgressNum
    {
        get => Car.GetDiningCarProgressNum();
        set
        {
            Car.SetDiningCarProgressNum(value);
            Log.W("命令设置餐车活动进度值成功:" + value + " (ice cream van: progress)");
        }
    }

    /// <summary>
    /// This is counted from the items, not from the takeaway model that TakeawayItemNum reads, so
    /// the two numbers can be compared.
    /// </summary>
    [OptionCategory(TakeawayHeading, "Takeaway"), Option("外卖活动用户道具数量", "Pizzas among the items")]
    public int TakeawayUserItemNum => CountOf(EItemID.TakeawayPizza);

    [OptionCategory(TakeawayHeading), Option("外卖活动道具数量", "Pizzas")]
    public int TakeawayItemNum
    {
        get => Takeaway.GetOwnItemNum();
        set
        {
            // With 3 pizzas held, a value of 5 adds 2 and a value of 1 adds -2.
            int difference = value - TakeawayItemNum;
            Takeaway.AddOwnItemNum(difference);
            Log.W("命令设置外卖活动道具数成功:" + difference + " (takeaway: items added)");
        }
    }

    [OptionCategory(TakeawayHeading), Option("外卖活动进度数", "Deliveries")]
    public int TakeawayProgressNum
    {
        get => Takeaway.GetProgressNum();
        set
        {
            Takeaway.SetProgressNum(value);
            Log.W("命令设置外卖活动进度数成功:" + value + " (takeaway: progress)");
        }
    }

    static void SetLetters(IceCreamElement kind, int count)
    {
        int difference = count - Car.GetOwnDataByIdx((int)kind);
        Car.AddOwnDataByIdx((int)kind, difference);
        // The letter in the message is the last character of the member's name, so element_A gives
        // A.
        Log.W($"命令设置餐车活动{kind.ToString()[^1]}数量成功:{difference} (ice cream van: letters added)");
    }
}
