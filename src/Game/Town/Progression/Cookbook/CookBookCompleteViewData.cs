/// <summary>
/// Names the recipe to celebrate; the view closes without one.
/// </summary>
public sealed class CookBookCompleteViewData
{
    public CookBookVO cookBookVO;
}
