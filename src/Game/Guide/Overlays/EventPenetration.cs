/// <summary>Lets touches fall through a picture, to whatever lies right under it.</summary>
public sealed class EventPenetration : Component, IPointerDown, IPointerUp, IPointerClick
{
    [NotCopied] public Action CallBack;

    GameObject mPreGameObject;

    /// <summary>
    /// The object pressed is kept, so the release goes to it even when the pointer has moved
    /// elsewhere.
    /// </summary>
    public void OnPointerDown(PointerEvent e) => PointerDispatch.Down(mPreGameObject = Under(e), e);
    public void OnPointerUp(PointerEvent e) => PointerDispatch.Up(mPreGameObject, e);

    public void OnPointerClick(PointerEvent e)
    {
        CallBack?.Invoke();
        // A click needs the same object under the pointer as at the press.
        if (Under(e) == mPreGameObject)
            PointerDispatch.Click(mPreGameObject, e);
    }

    GameObject Under(PointerEvent e)
    {
        var hits = new List<Hit>();
        Pointers.Raycast(e.Position, hits);
        // This picture is itself among the hits and is skipped; a handler search that leads back
        // to it yields null.
        return PointerDispatch.Nearest<IPointerHandler>(hits.Find(hit => hit.Object != GameObject).Object) is var below && below != GameObject ? below : null;
    }
}
