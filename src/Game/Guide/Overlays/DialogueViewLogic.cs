using QTK;

/// <summary>Holds what the heroine says in a guide.</summary>
public sealed class DialogueViewLogic : Component
{
    public GameObject GuideChaDialogPrefab;

    public readonly List<GuideChaDialog> ChaDialog = [];

    /// <param name="changelayer">In front of what is lifted out of the town, too.</param>
    public void ShowDialogue(ChaSpeaType type, Vector3 vec, string strKey, bool showArrow, bool changelayer, Action endAct)
    {
        GameObject.SetActive(true);
        var dialog = Instantiate(GuideChaDialogPrefab, changelayer ? GuideManager.Instance.mGuideLayer.Transform : Transform);
        if (changelayer)
            dialog.Layer(GuideManager.ObjectLayer, true);
        ChaDialog.Add(dialog.GetComponent<GuideChaDialog>());
        ChaDialog[^1].Show(type, vec, strKey, showArrow, endAct);
    }

    /// <summary>Each removes itself: the next guide may be speaking by then.</summary>
    public void HideDialogue(Action endAct)
    {
        if (ChaDialog.Count == 0)
            endAct?.Invoke();
        for (int i = 0; i < ChaDialog.Count; i++)
            ChaDialog[i].Hide(i == 0 ? endAct : null);
        ChaDialog.Clear();
    }
}
