using QTK;

/// <summary>The player's recipes. None can be found yet.</summary>
public class CookBookModel : BaseModel
{
    public void AddCookBook(int id, bool needNotice) { }
}
