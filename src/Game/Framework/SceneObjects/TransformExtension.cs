/*
 * Places, turns, scales, reparents, destroys and searches objects of the scene through extension
 * methods on components and transforms. Most setters work out a full vector or rotation and pass
 * it to the one overload that writes the transform's property; the component then comes back in
 * its own type T, so that calls can be chained. The searches by name or predicate call themselves
 * on the children and give null when nothing fits. Nothing is stored here: the state lives in the
 * transforms, so a setter that keeps some axes sees what earlier calls in the chain have written.
 */
namespace QTK;

/// <summary>Places, turns and sizes in one line: every setter hands back what it was called on.</summary>
public static class TransformExtension
{
    /// <summary>
    /// A null parentComponent turns into a null parent by way of the ?. operator; AsRootTransform
    /// depends on this.
    /// </summary>
    public static T Parent<T>(this T selfComponent, Component parentComponent) where T : Component
    {
        selfComponent.Transform.SetParent(parentComponent?.Transform);
        return selfComponent;
    }

    public static T AsRootTransform<T>(this T selfComponent) where T : Component => selfComponent.Parent(null);

    public static T LocalIdentity<T>(this T selfComponent) where T : Component
    {
        selfComponent.Transform.ResetLocal();
        return selfComponent;
    }

    /// <summary>
    /// Position and rotation are set in world terms but scale in local terms, so under a parent
    /// scaled by 2 the object ends up twice its plain size.
    /// </summary>
    public static T Identity<T>(this T selfComponent) where T : Component
        => selfComponent.PositionIdentity().RotationIdentity().LocalScaleIdentity();

    /// <summary>
    /// The shorter LocalPosition forms and the axis setters end here, so a change to how a local
    /// position is written belongs in this method.
    /// </summary>
    public static T LocalPosition<T>(this T selfComponent, Vector3 localPos) where T : Component
    {
        selfComponent.Transform.LocalPosition = localPos;
        return selfComponent;
    }

    public static T LocalPosition<T>(this T selfComponent, float x, float y, float z) where T : Component
        => selfComponent.LocalPosition(new Vector3(x, y, z));
    /// <summary>
    /// Keeps the present local Z: (1, 2) on an object at (5, 6, 7) gives (1, 2, 7).
    /// </summary>
    public static T LocalPosition<T>(this T selfComponent, float x, float y) where T : Component
        => selfComponent.LocalPosition(x, y, selfComponent.Transform.LocalPosition.Z);
    /// <summary>
    /// The with expression changes X in a copy of the vector, and the copy is then assigned whole;
    /// Y and Z are written back as they were read.
    /// </summary>
    public static T LocalPositionX<T>(this T selfComponent, float x) where T : Component
        => selfComponent.LocalPosition(selfComponent.Transform.LocalPosition with { X = x });
    public static T LocalPositionY<T>(this T selfComponent, float y) where T : Component
        => selfComponent.LocalPosition(selfComponent.Transform.LocalPosition with { Y = y });
    public static T LocalPositionZ<T>(this T selfComponent, float z) where T : Component
        => selfComponent.LocalPosition(selfComponent.Transform.LocalPosition with { Z = z });
    public static T LocalPositionIdentity<T>(this T selfComponent) where T : Component => selfComponent.LocalPosition(Vector3.Zero);
    public static Vector3 GetLocalPosition<T>(this T selfComponent) where T : Component => selfComponent.Transform.LocalPosition;

    public static T Position<T>(this T selfComponent, Vector3 position) where T : Component
    {
        selfComponent.Transform.Position = position;
        return selfComponent;
    }

    public static T Position<T>(this T selfComponent, float x, float y, float z) where T : Component
        => selfComponent.Position(new Vector3(x, y, z));
    /// <summary>
    /// The Z kept is the world one, which differs from the local Z when a parent is moved or
    /// turned.
    /// </summary>
    public static T Position<T>(this T selfComponent, float x, float y) where T : Component
        => selfComponent.Position(x, y, selfComponent.Transform.Position.Z);
    public static T PositionX<T>(this T selfComponent, float x) where T : Component
        => selfComponent.Position(selfComponent.Transform.Position with { X = x });
    public static T PositionY<T>(this T selfComponent, float y) where T : Component
        => selfComponent.Position(selfComponent.Transform.Position with { Y = y });
    public static T PositionZ<T>(this T selfComponent, float z) where T : Component
        => selfComponent.Position(selfComponent.Transform.Position with { Z = z });
    /// <summary>
    /// The function gets the present world X and returns the new one: x =&gt; x + 2 on an object at
    /// X 3 puts it at 5.
    /// </summary>
    public static T PositionX<T>(this T selfComponent, Func<float, float> xSetter) where T : Component
        => selfComponent.PositionX(xSetter(selfComponent.Transform.Position.X));
    public static T PositionY<T>(this T selfComponent, Func<float, float> ySetter) where T : Component
        => selfComponent.PositionY(ySetter(selfComponent.Transform.Position.Y));
    public static T PositionZ<T>(this T selfComponent, Func<float, float> zSetter) where T : Component
        => selfComponent.PositionZ(zSetter(selfComponent.Transform.Position.Z));
    /// <summary>
    /// Goes to the origin of the world; LocalPositionIdentity goes to that of the parent.
    /// </summary>
    public static T PositionIdentity<T>(this T selfComponent) where T : Component => selfComponent.Position(Vector3.Zero);
    public static Vector3 GetPosition<T>(this T selfComponent) where T : Component => selfComponent.Transform.Position;

    public static T LocalRotation<T>(this T selfComponent, Quaternion localRotation) where T : Component
    {
        selfComponent.Transform.LocalRotation = localRotation;
        return selfComponent;
    }

    public static T LocalRotationIdentity<T>(this T selfComponent) where T : Component => selfComponent.LocalRotation(Quaternion.Identity);
    public static Quaternion GetLocalRotation<T>(this T selfComponent) where T : Component => selfComponent.Transform.LocalRotation;

    public static T Rotation<T>(this T selfComponent, Quaternion rotation) where T : Component
    {
        selfComponent.Transform.Rotation = rotation;
        return selfComponent;
    }

    public static T RotationIdentity<T>(this T selfComponent) where T : Component => selfComponent.Rotation(Quaternion.Identity);
    public static Quaternion GetRotation<T>(this T selfComponent) where T : Component => selfComponent.Transform.Rotation;

    public static T LocalScale<T>(this T selfComponent, Vector3 scale) where T : Component
    {
        selfComponent.Transform.LocalScale = scale;
        return selfComponent;
    }

    public static T LocalScale<T>(this T selfComponent, float xyz) where T : Component => selfComponent.LocalScale(new Vector3(xyz));
    public static T LocalScale<T>(this T selfComponent, float x, float y, float z) where T : Component
        => selfComponent.LocalScale(new Vector3(x, y, z));
    public static T LocalScale<T>(this T selfComponent, float x, float y) where T : Component
        => selfComponent.LocalScale(x, y, selfComponent.Transform.LocalScale.Z);
    public static T LocalScaleX<T>(this T selfComponent, float x) where T : Component
        => selfComponent.LocalScale(selfComponent.Transform.LocalScale with { X = x });
    public static T LocalScaleY<T>(this T selfComponent, float y) where T : Component
        => selfComponent.LocalScale(selfComponent.Transform.LocalScale with { Y = y });
    public static T LocalScaleZ<T>(this T selfComponent, float z) where T : Component
        => selfComponent.LocalScale(selfComponent.Transform.LocalScale with { Z = z });
    public static T LocalScaleIdentity<T>(this T selfComponent) where T : Component => selfComponent.LocalScale(Vector3.One);
    public static Vector3 GetLocalScale<T>(this T selfComponent) where T : Component => selfComponent.Transform.LocalScale;
    /// <summary>
    /// This and the next three getters read the same WorldScale, in which the parents' scales
    /// count. With a local scale of 1 under a parent of scale 2 they give 2, while GetLocalScale
    /// gives 1.
    /// </summary>
    public static Vector3 GetWorldScale<T>(this T selfComponent) where T : Component => selfComponent.Transform.WorldScale;
    public static Vector3 GetGlobalScale<T>(this T selfComponent) where T : Component => selfComponent.Transform.WorldScale;
    public static Vector3 GetLossyScale<T>(this T selfComponent) where T : Component => selfComponent.Transform.WorldScale;
    public static Vector3 GetScale<T>(this T selfComponent) where T : Component => selfComponent.Transform.WorldScale;

    public static T AsFirstSibling<T>(this T selfComponent) where T : Component => selfComponent.SiblingIndex(0);
    /// <summary>
    /// The index lies far past the last child, so this depends on the transform taking such an
    /// index as the last place.
    /// </summary>
    public static T AsLastSibling<T>(this T selfComponent) where T : Component => selfComponent.SiblingIndex(int.MaxValue);

    public static T SiblingIndex<T>(this T selfComponent, int index) where T : Component
    {
        selfComponent.Transform.SiblingIndex = index;
        return selfComponent;
    }

    /// <summary>
    /// Goes over the direct children; the object itself stays.
    /// </summary>
    public static T DestroyAllChild<T>(this T selfComponent) where T : Component
    {
        foreach (var child in selfComponent.Transform)
            child.DestroyGameObjGracefully();
        return selfComponent;
    }

    /// <summary>
    /// Runs the component version on the object's transform but hands back the game object, so a
    /// chain goes on with that.
    /// </summary>
    public static GameObject DestroyAllChild(this GameObject selfGameObj)
    {
        selfGameObj.Transform.DestroyAllChild();
        return selfGameObj;
    }

    /// <summary>Something below by its path; dots part names as well as slashes.</summary>
    public static Transform FindByPath(this Transform selfTrans, string path) => selfTrans.Find(path.Replace('.', '/'));

    /// <summary>
    /// The path reaches Find unchanged, so its steps are parted by slashes; dots are not turned
    /// into slashes as in FindByPath.
    /// </summary>
    public static T ShowChildTransByPath<T>(this T selfComponent, string path) where T : Component => selfComponent.SwitchChild(path, true);
    public static T HideChildTransByPath<T>(this T selfComponent, string path) where T : Component
        => selfComponent.SwitchChild(path, false);

    /// <summary>A child of that name, else the first one further below.</summary>
    public static Transform SeekTrans(this Transform selfTransform, string uniqueName)
    {
        // All direct children are compared before any is entered. With children A (holding an X)
        // and X, the search for X gives the direct child, though A comes first. The object that
        // the search starts from is not compared.
        foreach (var child in selfTransform)
            if (child.Exists() && child.Name == uniqueName)
                return child;
        // Each child's whole subtree is searched before the next child's, so a deeper hit can win:
        // A/B/X is found before C/X when A stands before C.
        foreach (var child in selfTransform)
            if (child.Exists() && child.SeekTrans(uniqueName) is { } found)
                return found;
        return null;
    }

    /// <summary>The first of that name, depth first, the root itself included.</summary>
    public static Transform FindChildRecursion(this Transform root, string name, StringComparison stringComparison = StringComparison.Ordinal)
    {
        // Existence is tested first, so the name of a missing object is not read. A missing root
        // and a hit share this exit, and the second test tells them apart.
        if (!root.Exists() || root.Name.Equals(name, stringComparison))
            return root.Exists() ? root : null;
        // A child's subtree comes before its next sibling: with A/X standing before a direct child
        // X, this gives A/X, where SeekTrans gives the direct child.
        foreach (var child in root)
            if (child.FindChildRecursion(name, stringComparison) is { } found)
                return found;
        return null;
    }

    /// <summary>
    /// A parent is tested before its children, so the outermost match on a branch wins. The walk
    /// ends at the first hit, and the predicate is not called on what comes after.
    /// </summary>
    public static Transform FindChildRecursion(this Transform root, Func<Transform, bool> predicate)
    {
        if (!root.Exists())
            return null;
        if (predicate(root))
        {
            // Logged once for a search, since the calls further up only pass the found transform
            // on.
            Log.I("Hit " + root.Name);
            return root;
        }
        foreach (var child in root)
            if (child.FindChildRecursion(predicate) is { } found)
                return found;
        return null;
    }

    /// <summary>
    /// Runs the action on a parent before its children, and on inactive or active ones alike as far
    /// as ChildCount and GetChild give them. The count is read anew each round, so children that
    /// the action appends are visited too; the action must not remove or reorder children, because
    /// the index would then pass over some. The root has to exist, as it is not tested here.
    /// </summary>
    public static void ActionRecursion(this Transform root, Action<Transform> action)
    {
        action(root);
        for (int i = 0; i < root.ChildCount; i++)
            root.GetChild(i).ActionRecursion(action);
    }

    /// <summary>Stands where another stands, under the same parent.</summary>
    public static void CopyDataFromTrans(this Transform selfTrans, Transform fromTrans)
    {
        // The parent comes first because local values are relative to it: only under the same
        // parent do equal local values mean the same place. The name and the place among the
        // siblings are not copied.
        selfTrans.SetParent(fromTrans.Parent);
        selfTrans.LocalPosition(fromTrans.LocalPosition).LocalRotation(fromTrans.LocalRotation).LocalScale(fromTrans.LocalScale);
    }

    /// <summary>"Root/a/b".</summary>
    public static string GetPath(this Transform transform)
        => transform.Parent is { } parent ? $"{parent.GetPath()}/{transform.Name}" : transform.Name;

    /// <summary>
    /// When the path leads nowhere, the ?. skips the whole call: nothing is switched, no error is
    /// raised, and the component still comes back.
    /// </summary>
    static T SwitchChild<T>(this T selfComponent, string path, bool active) where T : Component
    {
        selfComponent.Transform.Find(path)?.GameObject.SetActive(active);
        return selfComponent;
    }
}
