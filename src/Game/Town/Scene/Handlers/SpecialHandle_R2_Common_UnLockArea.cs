/// <summary>A slot through which a story opens an area, by naming a slot that lies in it.</summary>
public sealed class SpecialHandle_R2_Common_UnLockArea(int slotId) : SpecialHandleBase(slotId)
{
    public override string Translate(string parms)
    {
        QTK.Log.I("SpecialHandle_R2_Common_UnLockArea.....slotID....{0}.....parms....{1}", slotId, parms);
        if (int.TryParse(parms, out int inside))
            TownMapCtrl.Instance.GOOpenTownMapAreaBySlotID(inside, false);
        return null;
    }
}
