using Bench.Pictures;

// Each measurement is a class of its own; its name is the first argument.
switch (args.FirstOrDefault())
{
    case "pictures": PictureBench.Run(args[1..]); break;
    default: Console.WriteLine("Usage: Bench pictures [folder for screenshots]"); break;
}
