/// <summary>A dialog over a level: no words are drawn while it is open.</summary>
public abstract class LevelDialogLogic : DialogLogic
{
    public override void OnEnter() => DispatchEvent(CustomEvent.EventTypeVal.BAN_OPERTION, true);

    public override void OnExit()
    {
        base.OnExit();
        DispatchEvent(CustomEvent.EventTypeVal.BAN_OPERTION, false);
    }
}
