/*
 * Starts the two order events with local data and moves them on to a half-finished state. Both
 * first set CacheUploadedData on the server manager, before the models are touched. StartTakeaway
 * can be used alone for a fresh run; Takeaway adds items, a bonus and deliveries on top of it.
 */
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>What the screens of the ice cream van and the takeaway show when they are looked at alone.</summary>
public static class OrderSamples
{
    [ViewSample("DiningCarView"), ViewSample("CreamWordsPanel")]
    public static object DiningCar()
    {
        var car = Player.diningCarModel;
        ServerManager.Instance.CacheUploadedData = true;
        car.UpdateLocalMarkData(true);
        // Index pairs each number with its position: kind 0 gets 9 letters, kind 1 gets 14, and
        // kind 4 gets none, so the empty case is seen as well.
        foreach (var (kind, letters) in ((int[])[9, 14, 1, 6, 0]).Index())
            car.AddOwnDataByIdx(kind, letters);
        car.SetDiningCarProgressNum(2);
        return null;
    }

    [ViewSample("TakeawayView"), ViewSample("TakeawayShopView")]
    public static object Takeaway()
    {
        var takeaway = StartTakeaway();
        takeaway.AddOwnItemNum(11);
        // The field holds a point in time and not a length, hence now plus 25 minutes.
        takeaway.GetData().buffData.doubleItemBuff = TimeManager.Instance.GetTimeStamp(true) + 25 * TimeSpan.SecondsPerMinute;
        foreach (var customer in takeaway.GetData().npcDataDic.Values.Take(2))
        {
            // Delivers first and then shortens the wait of the same customer.
            takeaway.Deliver(customer.positionId);
            // Moves the end forward by three fifths of the time needed, so a need of 60 loses 36.
            // Multiplying before dividing keeps whole-number division from cutting too early.
            customer.endTime -= takeaway.TypeOf(customer).needTime * 3 / 5;
        }
        return null;
    }

    public static TakeawayModel StartTakeaway()
    {
        ServerManager.Instance.CacheUploadedData = true;
        // The run lasts four days and is shown for eight, both counted from now.
        long now = TimeManager.Instance.GetTimeStamp(true), length = 4 * TimeSpan.SecondsPerDay;
        Player.takeawayModel.InitNewActivityData(new()
        {
            id = "1", type = 1, beginTime = now, endTime = now + length, showTime = now + 2 * length, countdown = 1, show = 1,
            parameters = JObject.FromObject(new
            {
                Details = "1,1,60,40;2,4,1200,20", Reward = "1|1001|10;1|1001|40,1|1004|2", BoxConfig = "3;8;15",
                BoxReward = "1|1001|50;1|2002|1;1|1004|5", Conversion = "1|1001", guide1 = "6", pack1 = "2,30", pack2 = "78",
            }),
        });
        return Player.takeawayModel;
    }
}
