/*
 * Marks the chosen face with its ring and hands it to the callback in OnExit, so the walk starts
 * only as the picker goes. Closing by OnClickDiceClose clears the choice first, which keeps the
 * callback silent.
 */
using QTK;

/// <summary>Lets the player choose what a golden die shows.</summary>
[PrefabPath("RichmanDiceView")]
public sealed class RichmanDiceViewLogic : CountedDialogLogic
{
    /// <summary>The rings of the six faces.</summary>
    public List<GameObject> SelectDiceArr = [];

    /// <summary>
    /// From 1 to 6; 0 means no choice.
    /// </summary>
    int mSelectIdx;

    public override void OnEnter() => this.CoverHud();

    public override void OnExit()
    {
        base.OnExit();
        if (mSelectIdx != 0)
            DataOrNew<RichmanDiceViewData>().callBack?.Invoke(mSelectIdx);
    }

    public void OnClickDiceIdx(int idx)
    {
        mSelectIdx = idx;
        for (int i = 0; i < SelectDiceArr.Count; i++)
            SelectDiceArr[i].SetActive(i == idx - 1);
    }

    public void OnClickDiceClose()
    {
        mSelectIdx = 0;
        CloseViewAin();
    }

    public void OnClickDiceGo() => CloseViewAin();
}
