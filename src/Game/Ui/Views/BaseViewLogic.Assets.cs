namespace QTK;

/// <summary>Pictures, sounds and curves that a view loads for itself. They go when it closes.</summary>
public partial class BaseViewLogic
{
    /// <summary>What the view has loaded to show, to be found again by name.</summary>
    [NotCopied] public List<object> assetCache = [];

    public void RetainAsset(object asset)
    {
        if (asset is not null && !assetCache.Contains(asset))
            assetCache.Add(asset);
    }

    public void ReleaseAsset(object asset) => assetCache.Remove(asset);
    public void ReleaseAllAssets() => assetCache.Clear();

    /// <summary>An asset by name; folders and endings don't matter. Null when there is none.</summary>
    public T Load<T>(string name) where T : class
    {
        resLoader ??= new();
        return resLoader.LoadSync<T>(name.Contains('/') ? Path.GetFileNameWithoutExtension(name) : name);
    }

    public Atlas LoadSpriteAtlas(string path) => LoadAndRetain<Atlas>(path);
    public Texture LoadTexture(string path) => LoadAndRetain<Texture>(path);

    public Sprite GetSpriteFromCache(string spriteName)
    {
        foreach (var asset in assetCache)
            if (asset is Sprite sprite && sprite.Name == spriteName)
                return sprite;
        return null;
    }

    /// <summary>Shows a picture of an atlas in its own size; null when the atlas has none of that name.</summary>
    public Sprite SetImageSprite(Image img, string spriteName, string atlasPath, bool useCache)
        => img.Sprite?.Name == spriteName ? img.Sprite : Show(img, Find(spriteName, useCache) ?? TakeFromAtlas(spriteName, atlasPath));

    /// <summary>Shows a whole texture in its own size.</summary>
    public Sprite SetImageTexture(Image img, string path, bool useCache)
        => img.Sprite?.Name == path ? img.Sprite : Show(img, Find(path, useCache) ?? TakeTexture(path));

    /// <inheritdoc cref="SetImageSprite"/>
    public Sprite SetSpriteRenderSprite(SpriteRenderer render, string spriteName, string atlasPath, bool useCache)
    {
        if (render.Sprite?.Name != spriteName)
            render.Sprite = Find(spriteName, useCache) ?? TakeFromAtlas(spriteName, atlasPath);
        return render.Sprite;
    }

    public Sprite SetSpriteRenderTexture(SpriteRenderer render, string path, bool useCache)
    {
        if (render.Sprite?.Name != path)
            render.Sprite = Find(path, useCache) ?? TakeTexture(path);
        return render.Sprite;
    }

    /// <summary>A curve that lies in the view, else one from a template of that name, which stays in the view from then on.</summary>
    public AnimationCurve UserCurve(string name)
    {
        if (Transform.FindChildRecursion(name)?.GetComponent<UserCurve>()?.curve is { } known)
            return known;
        if (Load<GameObject>(name) is not { } template || template.GetComponent<UserCurve>()?.curve is null)
            return new AnimationCurve();
        var holder = Instantiate(template, Transform);
        holder.Name = name;
        return holder.GetComponent<UserCurve>().curve;
    }

    T LoadAndRetain<T>(string path) where T : class
    {
        var asset = Load<T>(path);
        RetainAsset(asset);
        return asset;
    }

    Sprite Find(string name, bool useCache) => useCache ? GetSpriteFromCache(name) : null;

    Sprite TakeFromAtlas(string spriteName, string atlasPath)
    {
        if (LoadSpriteAtlas(atlasPath)?.GetSprite(spriteName) is not { } sprite)
        {
            LogHelper.LogError("not found sprite : " + spriteName);
            return null;
        }
        sprite.Name = spriteName;
        RetainAsset(sprite);
        RetainAsset(sprite.Texture);
        return sprite;
    }

    Sprite TakeTexture(string path)
    {
        if (LoadTexture(path) is not { } texture)
            return null;
        var sprite = Sprite.Whole(texture).Copy(path);
        RetainAsset(sprite);
        return sprite;
    }

    static Sprite Show(Image img, Sprite sprite)
    {
        img.Sprite = sprite;
        img.SetNativeSize();
        return sprite;
    }
}
