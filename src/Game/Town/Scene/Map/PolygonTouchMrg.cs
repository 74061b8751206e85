/// <summary>Finds out what in the town was tapped. There is no town yet.</summary>
public sealed class PolygonTouchMrg : QTK.Singleton<PolygonTouchMrg>
{
    PolygonTouchMrg() { }

    /// <summary>The camera that draws the interface.</summary>
    public Camera uiCamea { get; private set; }

    public void Init(GameObject _gameLayer, Camera _uiCamera) => uiCamea = _uiCamera;

    /// <summary>Takes in the places of the town that can be tapped.</summary>
    public void InitPolygonTouch() { }

    public void Update(float dt) { }
}
