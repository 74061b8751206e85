/// <summary>The slot that the picker dresses, and what it shows first.</summary>
[StandIn]
public class CosplayChoseViewData
{
    public int slotId;
    public bool unlock;
    public bool isFocus;
    public int openType;
    public int previewCosplayId = -1;
    public int selectCosplayIndex = -1;
    public Action<int> closeCallBack;
}
