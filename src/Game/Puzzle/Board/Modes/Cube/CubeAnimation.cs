using QTK;

/// <summary>The crate that the boards of a cube lie on. It is seen only while it turns: close up there is just the board, before the land.</summary>
public sealed class CubeAnimation : Component
{
    public const float StepSeconds = 0.35f;
    const float FarScale = 0.56f;

    static readonly Vector3 tilt = new(-16, 14, 0);

    /// <summary>Turns, with faces and boards.</summary>
    public Transform Cube;
    public CanvasGroup Faces;
    /// <summary>By the face's number.</summary>
    public List<Image> Cube_Planes = [];
    /// <summary>A face that has not been seen, the one in front, and one that was in front.</summary>
    public Color NormalMaterial = Color.Parse("#E9D9C4"), SelectedMaterial = Color.White, TargetMaterial = Color.Parse("#FFE9C8");

    readonly List<Color> looks = [];

    public void StandBack(float seconds)
    {
        Faces.Show();
        Go(FarScale, tilt, 1, seconds);
    }

    public void ComeClose()
    {
        Go(1, Vector3.Zero, 0, StepSeconds);
        this.After(StepSeconds, () => Faces.Hide());
    }

    /// <summary>Brings a face to the front.</summary>
    public void Turn(int face, float seconds)
    {
        if (looks.Count == 0)
            Build();
        SetCurTarget(face);
        if (seconds > 0)
            Cube.LocalTurnTo(GameConst.cubeRot[face], seconds).SetEase(Ease.InOutCubic);
        else
            Cube.LocalEulerAngles = GameConst.cubeRot[face];
    }

    public void ResetMaterials()
    {
        looks.Clear();
        looks.AddRange(Cube_Planes.Select(_ => NormalMaterial));
    }

    public void SetTarget(int dir)
    {
        if (dir >= 0 && dir < looks.Count)
            looks[dir] = TargetMaterial;
    }

    public void SetCurTarget(int dir)
    {
        SetTarget(looks.IndexOf(SelectedMaterial));
        if (dir >= 0 && dir < looks.Count)
            looks[dir] = SelectedMaterial;
    }

    /// <summary>What faces away can't be seen, and what faces aside lies in the shade.</summary>
    protected override void OnLateFrame()
    {
        for (int i = 0; i < looks.Count; i++)
        {
            float facing = Facing(Cube_Planes[i].Transform), light = 0.66f + 0.34f * facing;
            Cube_Planes[i].Color = new(looks[i].R * light, looks[i].G * light, looks[i].B * light, facing > 0.01f ? 1 : 0);
        }
        for (int i = 0; looks.Count > 0 && i < Cube.ChildCount; i++)
            if (Cube.GetChild(i).GetComponent<Plane>() is { } board)
                board.Group.Alpha = Facing(board.Transform) > 0.01f ? 1 : 0;
    }

    void Build()
    {
        ResetMaterials();
        for (int i = 0; i < Cube_Planes.Count; i++)
            (Cube_Planes[i].Transform.LocalPosition, Cube_Planes[i].Transform.LocalEulerAngles) = (GameConst.planPos[i], GameConst.planRot[i]);
    }

    void Go(float scale, Vector3 angles, float alpha, float seconds)
    {
        Transform.ScaleTo(new Vector3(scale), seconds).SetEase(Ease.InOutSine);
        Transform.LocalTurnTo(angles, seconds).SetEase(Ease.InOutSine);
        Faces.FadeTo(alpha, seconds);
    }

    static float Facing(Transform face) => Vector3.Transform(Vector3.UnitZ, face.Rotation).Z;
}
