/// <summary>A view that counts as open in <see cref="QTK.ViewManager.openViewIdx"/>: what pops up by itself waits until there is none.</summary>
public interface IBaseViewCounter
{
    /// <summary>The view is closing and no longer counts.</summary>
    void CloseCountCallBack();
}
