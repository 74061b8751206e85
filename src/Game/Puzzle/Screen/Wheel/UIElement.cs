/// <summary>A little picture on a wheel letter that pays something.</summary>
public sealed class UIElement : ResBase
{
    [Optional] public Image icon;

    public void setIcon(string val)
    {
        icon ??= GetComponent<Image>();
        icon.Sprite = resLoader.LoadSync<Sprite>(val);
        icon.SetNativeSize();
        Transform.LocalScale = Vector3.One;
    }
}
