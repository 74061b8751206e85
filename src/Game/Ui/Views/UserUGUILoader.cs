namespace QTK;

/// <summary>Plain pieces for whoever builds something that no template has.</summary>
public static class UserUGUILoader
{
    public static GameObject loadPanelStrechStrech() => Views.Create("PanelStretchStretch");
    public static GameObject loadPanelMiddleCenter() => Views.Create("PanelMiddleCenter");
    public static GameObject loadImage() => Views.Create("ImagePrefab");
    public static GameObject loadText() => Views.Create("TextPrefab");
}
