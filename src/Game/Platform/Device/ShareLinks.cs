using QTK;

/// <summary>Where friends find the game.</summary>
public static class ShareLinks
{
    const int ForAndroid = 1, ForIPhone = 2;

    /// <summary>Gives the phone a new configuration with the table's links.</summary>
    public static void InitShareUrl(this UserConfigModel model)
    {
        SDKManager.Instance.nativeManager.SetNativeConfig(new NativeConfigVO { shareUrl_android = Links(ForAndroid), shareUrl_ios = Links(ForIPhone) });

        static List<UserKV_string_string> Links(int type) => StaticDataManager.instance.ShareUrlMap.list.FindAll(row => row.Type == type)
            .ConvertAll(static row => new UserKV_string_string { key = row.packageName, value = row.shareUrl });
    }
}
