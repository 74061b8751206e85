/// <summary>A dialog that holds back whatever wants to pop up until it has closed.</summary>
public abstract class CountedDialogLogic : DialogLogic, IBaseViewCounter
{
    public virtual void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);
}
