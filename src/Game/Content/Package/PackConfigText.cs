/// <summary>The file that comes with each package and is read before anything else.</summary>
static class PackConfigText
{
    const string File = "pack_bundle_config";

    internal static T Fill<T>(T record) => Assets.Has<TextAsset>(File) ? (T)RecordJson.Fill(record, Assets.Load<TextAsset>(File).Text) : record;
}
