/// <summary>A screen as the game writes them: in no namespace, with fields that its file fills.</summary>
public class SampleView : Component
{
    public bool isFullScene = true;
    public GameObject ContentBg;
    public List<GameObject> rows;
    public List<SampleCell> Cells = [];
    public List<float> Speeds;
    public GameObject Prefab;
    public Transform Start;
    public int Flipped;

    public void OnClickFlip(int page) => Flipped = page;
}

public class SampleCell : Component
{
    public GameObject Icon;
}

public class SampleControl : Component
{
    public Signal Pressed = new();
}
