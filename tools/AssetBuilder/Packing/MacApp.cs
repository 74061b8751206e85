/*
 * Lays out the application bundle in a Mac package: icon, Info.plist and the empty place for the
 * program, with a note for the player beside the bundle. Packer.Make calls Make on the draft
 * folder and puts the content and the published files into the folder that it returns. The
 * launcher stays among its libraries there, since Launcher.Lift is left out for macOS.
 */
namespace AssetBuilder.Packing;

/// <summary>The folders in which macOS sees one program.</summary>
static class MacApp
{
    const string Name = "Vornel Restaurant.app";

    /// <summary>macOS keeps programs from the web shut unless Apple knows their publisher.</summary>
    const string HowToOpen = """
        How to open Vornel Restaurant for the first time

        macOS doesn't know who made this game, and asks you to say that you trust it.

        1. Open the game. macOS says that it can't be opened, or that it can't be checked. Press Done.
        2. Open System Settings, Privacy & Security. At its end stands "Vornel Restaurant": press Open Anyway.

        If macOS says that the game is damaged, open Terminal, write the next line with a blank at its end, drag the game into the window and press Return:

        xattr -dr com.apple.quarantine

        It needs macOS 12 or later{0}.

        """;

    /// <returns>The folder for the program's files.</returns>
    internal static string Make(string package, bool isForApple)
    {
        // Creating Resources also creates the bundle and Contents above it, which the icon and
        // Info.plist need.
        string contents = Path.Combine(package, Name, "Contents");
        Directory.CreateDirectory(Path.Combine(contents, "Resources"));
        AppIcon.WriteForMac(Path.Combine(contents, "Resources", "icon.icns"));
        // Ends the note's last sentence through {0}; for osx-x64 it is empty, and the sentence
        // stops after "or later". A further brace in HowToOpen would have to be doubled, because
        // string.Format reads it.
        string mac = isForApple ? " on a Mac with Apple's own processor (M1 or later)" : "";
        File.WriteAllText(Path.Combine(package, "How to open.txt"), string.Format(HowToOpen, mac));
        // Three parts, such as 1.4.2, without the assembly's fourth.
        string version = typeof(Opening).Assembly.GetName().Version.ToString(3);
        // The XML declaration has to be the very first thing in the file, so the text must stay
        // level with the closing quotes, whose indent is cut off. CFBundleExecutable has to equal
        // the launcher's file name in Contents/MacOS. The 12.0 here and the macOS 12 in HowToOpen
        // belong together.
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
                <key>LSMinimumSystemVersion</key><string>12.0</string>
                <key>NSHighResolutionCapable</key><true/>
            </dict>
            </plist>

            """);
        // Only named here, not created: Release.Fill makes it along with the content folder inside
        // it.
        return Path.Combine(contents, "MacOS");
    }
}
