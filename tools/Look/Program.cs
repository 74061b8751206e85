Console.WriteLine("Look");
