using QTK;

/// <summary>The player's recipes. None can be found yet.</summary>
[StandIn]
public class CookBookModel : BaseModel
{
    public void AddCookBook(int id, bool needNotice) { }

    public bool IsOpenCookBook() => false;

    /// <summary>The player has seen the recipes open.</summary>
    public bool IsFinishOpen() => false;

    /// <summary>There is something new to cook.</summary>
    public bool IsShowRedPoint() => false;

    public CookBookDataVO cookbookDataVo = new();

    public void SaveMenuCard() { }
    public void SaveMenuCardSprite(int cookBookId) { }
    public string GetMenuCardSprite() => "1";

    [StandIn] public void SetFinishOpen(bool isFinish) { }
    public void SyncRecipeServerData(object data) { }
    public void DataConflictChange(object data) { }
    public object GetRecipeDataToServer() => null;
}
