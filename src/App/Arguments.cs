namespace App;

/// <summary>The program's arguments.</summary>
internal static class Arguments
{
    /// <summary>False after an argument that it doesn't know.</summary>
    public static bool Take(string[] args)
    {
        switch (args)
        {
            case []:
                return true;
            case ["--data", var folder] when !string.IsNullOrWhiteSpace(folder):
                Device.DataFolder = Path.GetFullPath(folder);
                return true;
            default:
                Console.Error.WriteLine("Halvorine [--data FOLDER]: the folder for saves and settings");
                return false;
        }
    }
}
