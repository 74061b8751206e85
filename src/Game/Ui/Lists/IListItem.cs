/// <summary>A cell that shows one element of a list.</summary>
/// <typeparam name="T">The element.</typeparam>
/// <typeparam name="U">Whoever has filled the list, mostly the screen.</typeparam>
public interface IListItem<T, U>
{
    T data { get; set; }
    U parentLogic { get; set; }

    /// <summary>Shows the data. Called again whenever the cell gets another element.</summary>
    void Init();
}
