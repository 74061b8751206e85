/*
 * Builds the assets, then packs them if asked and if the build had no faults; returns 0 for
 * success, 1 for failure and 2 for unreadable arguments.
 */
using AssetBuilder;
using AssetBuilder.Packing;

var form = args is ["pack", .. var words] ? PackForm.Read(words) : null;
if (args.Length > 0 && form is null)
{
    Console.WriteLine(PackForm.Help);
    return 2;
}

var faults = Builder.Build(Console.WriteLine);
foreach (var line in faults.Lines)
    Console.Error.WriteLine(line);
return faults.Any || form is not null && !Packer.Make(form) ? 1 : 0;
