using QTK;

/// <summary>The smallest model, to try the store with. It is none of the player's.</summary>
public sealed class TestModel : BaseModel
{
    const string listKey = "TEST_INFO";

    public SerializableDataList<TestVO> testList;

    public override void InitModel()
    {
        testList = new();
        Restore(listKey, text => testList = SerializableDataList<TestVO>.FromJson(text));
    }

    public void AddTestVO(TestVO record)
    {
        if (record is not null)
            testList.list.Add(record);
    }

    /// <summary>Null when there is none.</summary>
    public TestVO GetTestVOById(int id) => testList.list.Find(record => record.id == id);

    public void SaveTestList()
    {
        if (testList is not null)
            SaveItem(listKey, testList.ToJson());
    }
}
