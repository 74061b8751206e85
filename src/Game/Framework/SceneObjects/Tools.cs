using QTK;

/// <summary>Handy things for objects of the scene. What is missing is left alone.</summary>
public static class Tools
{
    public static Transform setScale(Transform target, float x, float y, float z) => target.Exists() ? target.LocalScale(x, y, z) : target;
    public static Transform setPosition(Transform target, float x, float y, float z) => target.Exists() ? target.Position(x, y, z) : target;
    public static Transform setLocalPosition(Transform target, float x, float y, float z)
        => target.Exists() ? target.LocalPosition(x, y, z) : target;

    public static Transform movePosition(Transform target, float x, float y, float z)
        => target.Exists() ? target.Position(target.Position + new Vector3(x, y, z)) : target;

    public static Transform moveLocalPosition(Transform target, float x, float y, float z)
        => target.Exists() ? target.LocalPosition(target.LocalPosition + new Vector3(x, y, z)) : target;

    /// <summary>Puts an object and all below it on a layer.</summary>
    public static void changeLayer(Transform trans, string targetLayer) => changeLayer(trans, targetLayer, targetLayer);

    /// <summary>Puts meshes (what paints a shape of its own, like a figure) on one layer, and sprites, sparks and all else on another.</summary>
    public static void changeLayer(Transform trans, string targetLayer, string otherLayerName)
    {
        int drawn = Layers.Number(targetLayer);
        if (drawn < 0)
        {
            LogHelper.Log("Layer中不存在,请手动添加LayerName (no layer of this name: add it)");
            return;
        }
        int other = Math.Max(0, Layers.Number(otherLayerName));
        trans.ActionRecursion(t => t.GameObject.Layer = IsMesh(t.GetComponent<Renderable>()) ? drawn : other);

        static bool IsMesh(Renderable part) => part is not (null or SpriteRenderer or Graphic or ParticleSystem or LineRenderer);
    }

    /// <summary>Something below by its name; a warning when it is not there.</summary>
    /// <param name="findSelf">The object itself will do if its name contains that name.</param>
    public static Transform find(string name, GameObject parentNode, bool findSelf = false)
    {
        var found = _find(name, parentNode, findSelf);
        if (found is null)
            Log.W($"UIUtil.find(){name} is not find");
        return found;
    }

    public static Transform _find(string name, GameObject parentNode, bool findSelf = false)
        => findSelf && parentNode.Name.Contains(name, StringComparison.Ordinal) ? parentNode.Transform : parentNode.Transform.SeekTrans(name);

    /// <summary>How far it is to a full turn, to the right or to the left.</summary>
    public static float RotateDiffVTo360(Transform target, bool isRight)
    {
        if (!target.Exists())
            return 0;
        var angles = target.LocalEulerAngles;
        float z = angles.Z % 360;
        if (z > 180)
            z -= 360;
        target.LocalEulerAngles = angles with { Z = z };
        return (isRight ? 360 : -360) - z;
    }

    public static SortingGroup AddSortingGroup(GameObject target, string layerName, int sortingOrder)
    {
        if (!target.Exists())
            return null;
        var group = target.GetOrAdd<SortingGroup>();
        (group.Enabled, group.SortingLayer, group.SortingOrder) = (true, layerName, sortingOrder);
        return group;
    }

    /// <summary>Zero when the text has no three numbers.</summary>
    public static Vector3 GetVector3ByStr(string vecStr, char sep)
        => Numbers(vecStr, sep, 3) is [var x, var y, var z] ? new(x, y, z) : Vector3.Zero;

    /// <summary>Zero when the text has no two numbers.</summary>
    public static Vector2 GetVector2ByStr(string vecStr, char sep) => Numbers(vecStr, sep, 2) is [var x, var y] ? new(x, y) : Vector2.Zero;

    /// <summary>Takes a picture of a part of what a camera sees, and keeps it if there is a path.</summary>
    public static Texture CaptureScreen(Camera camera, Rect ScreenShotRect, string savePath = null)
    {
        var picture = camera.CaptureCamera(ScreenShotRect);
        if (savePath.IsNotNullAndEmpty())
        {
            File.WriteAllBytes(savePath, picture.ToPng());
            Log.I("截图成功:" + savePath + " (picture saved)");
        }
        return picture;
    }

    /// <summary>Where on the canvas something in the world is seen; zero when that is beside the canvas.</summary>
    public static Vector2 ConvertUIPosition(Camera UIcamera, Vector3 position)
    {
        var canvas = GameObject.Find("Canvas")?.RectTransform;
        var eye = GameObject.Find("UICamera")?.GetComponent<Camera>();
        if (canvas is null || eye is null)
            return Vector2.Zero;
        var seen = UIcamera.WorldToScreen(position);
        return eye.ScreenToLocal(canvas, new(seen.X, seen.Y), out var local) && canvas.Rect.Contains(local) ? local : Vector2.Zero;
    }

    static float[] Numbers(string text, char sep, int count)
    {
        float[] numbers = [.. (text ?? "").Split(sep).Take(count).Select(part => part.ToFloat(float.NaN))];
        return numbers.Length == count && !numbers.Any(float.IsNaN) ? numbers : [];
    }
}
