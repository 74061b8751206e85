using System.Numerics;

namespace Engine;

/// <summary>
/// Place, turn, scale and place in the tree. x points right, y up, z away from the viewer; angles are in degrees,
/// a positive z turns to the left. World units are 100 design units long.
/// </summary>
public class Transform : Component
{
    internal readonly List<Transform> Children = new(4);
    Transform parent;
    protected Vector3 position;
    Quaternion rotation = Quaternion.Identity;
    Vector3 scale = Vector3.One;
    Vector3 euler;
    bool eulerIsGiven = true;
    Matrix4x4 world;
    /// <summary>When set, it is set everywhere below as well.</summary>
    bool worldIsStale = true;

    public int ChildCount => Children.Count;
    public Transform GetChild(int index) => Children[index];
    /// <summary><c>foreach (var child in transform)</c>, as long as the children stay the same on the way.</summary>
    public List<Transform>.Enumerator GetEnumerator() => Children.GetEnumerator();
    public Transform Root => parent is null ? this : parent.Root;

    public Transform Parent
    {
        get => parent;
        set => SetParent(value);
    }

    public virtual Vector3 LocalPosition
    {
        get => position;
        set
        {
            position = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => rotation;
        set
        {
            rotation = value;
            eulerIsGiven = false;
            MarkMoved();
        }
    }

    /// <summary>Turn about z first, then x, then y; read back between 0 and 360.</summary>
    public Vector3 LocalEulerAngles
    {
        get
        {
            if (!eulerIsGiven)
            {
                euler = Angles.FromQuaternion(rotation);
                eulerIsGiven = true;
            }
            return euler;
        }
        set
        {
            euler = Angles.Wrap(value);
            eulerIsGiven = true;
            rotation = Angles.ToQuaternion(value);
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            scale = value;
            MarkMoved();
        }
    }

    public Matrix4x4 LocalToWorld
    {
        get
        {
            if (worldIsStale)
            {
                world = LocalMatrix();
                if (parent is not null)
                    world *= parent.LocalToWorld;
                worldIsStale = false;
            }
            return world;
        }
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = parent is null ? value : parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get => parent is null ? rotation : parent.Rotation * rotation;
        set => LocalRotation = parent is null ? value : Quaternion.Inverse(parent.Rotation) * value;
    }

    public Vector3 EulerAngles
    {
        get => Angles.FromQuaternion(Rotation);
        set => Rotation = Angles.ToQuaternion(value);
    }

    /// <summary>The scale with all parents' scales in it.</summary>
    public Vector3 WorldScale => parent is null ? scale : scale * parent.WorldScale;

    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? GameObject.Scene?.Roots.IndexOf(GameObject) ?? 0;
        set
        {
            if (parent is null)
            {
                GameObject.Scene?.Move(GameObject, value);
                return;
            }
            Siblings.Remove(this);
            Siblings.Insert(Math.Clamp(value, 0, Siblings.Count), this);
        }
    }

    List<Transform> Siblings => parent?.Children;

    public void SetAsFirstSibling() => SiblingIndex = 0;
    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    /// <summary>Hangs the object under another, or at the root of the scene. It stays where it is in the world, or keeps its local values.</summary>
    public void SetParent(Transform to, bool keepWorld = true)
    {
        if (to == parent)
            return;
        if (to is not null && to.IsWithin(this))
        {
            Logger.Error($"[Transform] {GameObject.Name} can't hang below itself");
            return;
        }
        var (place, turn, size) = keepWorld ? (Position, Rotation, WorldScale) : default;
        var scene = Root.GameObject.Scene;
        Siblings?.Remove(this);
        GameObject.Scene?.Forget(GameObject);
        parent = to;
        Siblings?.Add(this);
        if (to is null && !GameObject.IsComingApart)
            scene?.Hold(GameObject);
        MarkResized();
        if (keepWorld)
        {
            Position = place;
            Rotation = turn;
            LocalScale = to is null ? size : Divide(size, to.WorldScale);
        }
        Activation.Refresh(GameObject);
    }

    /// <summary>Local position and turn 0, scale 1.</summary>
    public void ResetLocal()
    {
        LocalPosition = Vector3.Zero;
        LocalRotation = Quaternion.Identity;
        LocalScale = Vector3.One;
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    /// <summary>A world point in this object's own space; zero when a scale of 0 leaves it none.</summary>
    public Vector3 ToLocal(Vector3 point)
        => Matrix4x4.Invert(LocalToWorld, out var back) ? Vector3.Transform(point, back) : Vector3.Zero;

    public void Translate(Vector3 by) => Position += by;

    /// <summary>Turns about its own axes, by degrees.</summary>
    public void Rotate(Vector3 by) => LocalRotation *= Angles.ToQuaternion(by);

    /// <summary>Turns about an axis through a point of the world, by degrees.</summary>
    public void RotateAround(Vector3 point, Vector3 axis, float degrees)
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), degrees * MathF.PI / 180);
        var (place, facing) = (Position, Rotation);
        Position = point + Vector3.Transform(place - point, turn);
        Rotation = turn * facing;
    }

    /// <summary>A child by name or by a path like "a/b", inactive ones too.</summary>
    public Transform Find(string path)
    {
        var at = this;
        foreach (var name in path.Split('/'))
        {
            at = at.Children.Find(c => c.GameObject.Name == name);
            if (at is null)
                return null;
        }
        return at;
    }

    /// <summary>The first object of that name anywhere below, depth first, inactive ones too.</summary>
    internal Transform FindBelow(string name)
    {
        foreach (var child in Children)
            if ((child.GameObject.Name == name ? child : child.FindBelow(name)) is { } found)
                return found;
        return null;
    }

    public bool IsWithin(Transform other)
    {
        for (var t = this; t is not null; t = t.parent)
            if (t == other)
                return true;
        return false;
    }

    protected virtual Matrix4x4 LocalMatrix()
    {
        var m = Matrix4x4.CreateScale(scale);
        if (!rotation.IsIdentity)
            m *= Matrix4x4.CreateFromQuaternion(rotation);
        m.Translation = position;
        return m;
    }

    protected void MarkMoved()
    {
        if (worldIsStale)
            return;
        worldIsStale = true;
        for (int i = 0; i < Children.Count; i++)
            Children[i].MarkMoved();
    }

    /// <summary>What depends on the parent's size must be worked out anew.</summary>
    internal virtual void MarkResized() => MarkMoved();

    /// <summary>Takes over another one's local place, turn, scale and, between rectangles, anchors and size.</summary>
    public void MatchLocal(Transform other)
    {
        CopyPlace(other);
        MarkResized();
    }

    internal virtual void CopyPlace(Transform from)
    {
        position = from.position;
        rotation = from.rotation;
        scale = from.scale;
        euler = from.euler;
        eulerIsGiven = from.eulerIsGiven;
    }

    /// <summary>Hangs a fresh copy here without waking it up.</summary>
    internal void Adopt(Transform child)
    {
        child.parent = this;
        Children.Add(child);
    }

    internal void TakeOver(Transform old)
    {
        CopyPlace(old);
        parent = old.parent;
        if (parent is not null)
            parent.Children[parent.Children.IndexOf(old)] = this;
        foreach (var child in old.Children)
        {
            child.parent = this;
            Children.Add(child);
        }
        old.Children.Clear();
        LocalPosition = old.position;
        MarkResized();
    }

    static Vector3 Divide(Vector3 a, Vector3 b) => new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y, b.Z == 0 ? 0 : a.Z / b.Z);
}
