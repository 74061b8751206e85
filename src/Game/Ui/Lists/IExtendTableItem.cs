/// <summary>A cell of an <see cref="ExtendTableViewLogic"/>.</summary>
public interface IExtendTableItem<T, U> : IListItem<T, U>;
