/// <summary>An element for lists whose cells need something beside their record.</summary>
public class ListItemData<T>
{
    public T DataVo;
    public object staticData;
}
