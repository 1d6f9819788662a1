System.Console.WriteLine("Starvale");
