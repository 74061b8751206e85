Console.WriteLine("AssetBuilder");
