/*
 * Builds the assets, then plays the ordered script; exits with 2 for unreadable arguments, 1 for
 * build faults or a failed play, else 0.
 */
using Look;

if (Order.Read(args) is not { } order)
{
    Console.WriteLine(Order.Help);
    return 2;
}

var faults = AssetBuilder.Builder.Build(Console.WriteLine);
foreach (var line in faults.Lines)
    Console.Error.WriteLine(line);
if (faults.Any)
    return 1;

// Day and seed are fixed before the player exists, to keep runs comparable.
WallClock.Set(Player.PlainDay);
Rng.Seed(1);
BackgroundWork.IsImmediate = true;
// The folder of the real player stays as it is.
DataFolder.Path = Directory.CreateTempSubdirectory("look").FullName;
var player = new Player(order.Folder, Console.WriteLine);
Screen.Resize(order.Width, order.Height);
bool isGood = player.Play(order.Script);
Directory.Delete(DataFolder.Path, true);
return isGood ? 0 : 1;
