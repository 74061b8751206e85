using AssetBuilder;

var faults = Builder.Build(Console.WriteLine);
foreach (var line in faults.Lines)
    Console.Error.WriteLine(line);
return faults.Any ? 1 : 0;
