/// <summary>The root of a drawn person or animal. It is drawn facing right, from the front and from behind, and mirrored to face left.</summary>
public sealed class Figure : Component
{
    /// <summary>Degrees from straight up within which the back is seen: whoever walks sideways shows the face.</summary>
    const float BackWithin = 80;
    /// <summary>Whoever faces up or down this exactly keeps the side last shown.</summary>
    const float Undecided = 6;

    /// <summary>For figures that are put together from nodes: what is seen only from the front, or only from behind.</summary>
    [Optional] public List<GameObject> front = [];
    [Optional] public List<GameObject> back = [];
    /// <summary>Where it carries things; a person's hand is known without.</summary>
    [Optional] public Transform grip;
    /// <summary>The way it faces until somebody turns it, in degrees clockwise from up the screen.</summary>
    public float firstFacing = 135;

    PersonRig person;

    public bool ShowsBack { get; private set; }
    public bool FacesLeft => Transform.LocalScale.X < 0;
    public bool IsTalking { get; set; }

    protected override void OnCreate()
    {
        person = GetComponent<PersonRig>();
        Face(firstFacing);
    }

    /// <summary>On a screen the tree is the order: a group of its own would lift the figure over every dialog.</summary>
    protected override void OnStart()
    {
        if (GameObject.GetComponentInParent<Canvas>() is not null && GameObject.GetComponentInChildren<SortingGroup>(true) is { } group)
            group.Enabled = false;
    }

    /// <param name="angle">Degrees clockwise from up the screen.</param>
    public void Face(float angle)
    {
        float fromUp = Angles.Shortest(0, angle), aside = MathF.Abs(fromUp);
        if (aside is > Undecided and < 180 - Undecided && fromUp < 0 != FacesLeft)
            Transform.LocalScale *= new Vector3(-1, 1, 1);
        if (aside < BackWithin == ShowsBack)
            return;
        ShowsBack = !ShowsBack;
        foreach (var part in front)
            part.SetActive(!ShowsBack);
        foreach (var part in back)
            part.SetActive(ShowsBack);
    }

    /// <summary>Puts something where its hand is now.</summary>
    public void Carry(Transform thing) => thing.Position = person is not null ? Transform.ToWorld(new(person.Palm, 0)) : (grip ?? Transform).Position;
}
