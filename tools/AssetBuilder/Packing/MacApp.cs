namespace AssetBuilder.Packing;

/// <summary>The folders in which macOS sees one program.</summary>
static class MacApp
{
    const string Name = "Vornel Restaurant.app";

    /// <returns>The folder for the program's files.</returns>
    internal static string Make(string package)
    {
        string contents = Path.Combine(package, Name, "Contents");
        Directory.CreateDirectory(Path.Combine(contents, "Resources"));
        AppIcon.WriteForMac(Path.Combine(contents, "Resources", "icon.icns"));
        string version = typeof(Opening).Assembly.GetName().Version.ToString(3);
        File.WriteAllText(Path.Combine(contents, "Info.plist"), $"""
            <?xml version="1.0" encoding="UTF-8"?>
            <!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
            <plist version="1.0">
            <dict>
                <key>CFBundleName</key><string>Vornel Restaurant</string>
                <key>CFBundleIdentifier</key><string>com.vornel.restaurant</string>
                <key>CFBundleExecutable</key><string>VornelRestaurant</string>
                <key>CFBundleIconFile</key><string>icon</string>
                <key>CFBundlePackageType</key><string>APPL</string>
                <key>CFBundleShortVersionString</key><string>{version}</string>
                <key>CFBundleVersion</key><string>{version}</string>
                <key>LSApplicationCategoryType</key><string>public.app-category.word-games</string>
                <key>NSHighResolutionCapable</key><true/>
            </dict>
            </plist>

            """);
        return Path.Combine(contents, "MacOS");
    }
}
