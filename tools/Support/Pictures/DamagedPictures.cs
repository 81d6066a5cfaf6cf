/*
 * Makes sample image files and breaks them at random. Sound draws one pattern and writes it as
 * PNG, JPEG, TGA and BMP, then adds three ready files kept as base64 text. Damage spoils a copy of
 * such a file in one of five ways, so the same sound file can be used again and again. All chance
 * comes from the Random passed in, so one with a fixed seed repeats the same damage.
 */
using StbImageWriteSharp;

namespace Support.Pictures;

/// <summary>Pictures of the kinds that players may have, and what becomes of them on bad disks and lines.</summary>
internal static class DamagedPictures
{
    private const int Width = 96, Height = 64, HeadBytes = 200;

    /// <summary>With a camera's notes before the picture, which comes in several passes.</summary>
    private const string Photo =
        "/9j/4QAiRXhpZgAATU0AKgAAAAgAAQESAAMAAAABAAEAAAAAAAD/4AAQSkZJRgABAQAAAQABAAD/2wBDABQODxIPDRQSEBIXFRQYHjIhHhwcHj0sLiQySUBMS0dARkVQWnNiUFVtVkVG"
        + "ZIhlbXd7gYKBTmCNl4x9lnN+gXz/2wBDARUXFx4aHjshITt8U0ZTfHx8fHx8fHx8fHx8fHx8fHx8fHx8fHx8fHx8fHx8fHx8fHx8fHx8fHx8fHx8fHx8fHz/wgARCAAYACADASIAAhEB"
        + "AxEB/8QAFwABAQEBAAAAAAAAAAAAAAAAAQACBP/EABYBAQEBAAAAAAAAAAAAAAAAAAEEAv/aAAwDAQACEAMQAAAB5QNW6ciGavjmk//EABcQAAMBAAAAAAAAAAAAAAAAAAAQETD/2gAI"
        + "AQEAAQUCwrp//8QAGREBAQADAQAAAAAAAAAAAAAAAQADERMh/9oACAEDAQE/AXJ5dJW23//EABgRAQEAAwAAAAAAAAAAAAAAAAEAAxET/9oACAECAQE/ATG3KAtF/8QAFBABAAAAAAAA"
        + "AAAAAAAAAAAAMP/aAAgBAQAGPwJP/8QAGBAAAwEBAAAAAAAAAAAAAAAAAAEQESD/2gAIAQEAAT8hicQ3w02P/9oADAMBAAIAAwAAABBScMH/xAAWEQEBAQAAAAAAAAAAAAAAAAABACH/"
        + "2gAIAQMBAT8QCCDZRsFf/8QAFxEAAwEAAAAAAAAAAAAAAAAAAAERIf/aAAgBAgEBPxBJm3RLIWP/xAAaEAEBAQEBAQEAAAAAAAAAAAABABEhYTFB/9oACAEBAAE/EJcf2Btll62D2V27"
        + "JWwz2+dzt//Z";

    private const string Drawing =
        "R0lGODlhIAAYAPIAAHEaZ+AQI5wVYMITQmkSoh0N6FcT1YwRpyH5BAAAAAAAIf8LSW1hZ2VNYWdpY2sNZ2FtbWE9MC40NTQ1NQAsAAAAACAAGABAA+kYurwzLUYABjgvjyP4oQJAiJ1g"
        + "mt6hrgdhGEARA/BLHC/+GqoRPBGgZugYPj4qispEETlZLF6LQH0VdoXsVcvtcq1ZyS9TeZR/EohCqGZUAAJL82zEwMsZVKjpCY1uSSMCgD04UwQFI4k2UYY5NwQdPDtgMzJZlDaZB12I"
        + "YF6goWJFGmujp2saeEBpDmikciBNpWNHQ3GpYxVMFGRsGHa9A3G2wydMeydLenMpHB0iVEtQKlTWSCLUFNY3F9Q6VSONh4hUi0jfOQaEk1haMVoGV5Q0Ozg37Z+hW5mU8fL69nkJGE+g"
        + "wS4JAAA7";

    private const string InPasses =
        "iVBORw0KGgoAAAANSUhEUgAAACAAAAAYBAMAAAEeetKRAAAAGFBMVEXfDyPCE0JxGmecFGCLEaZoEaJXE9UdDOc3HQ4qAAABDUlEQVQY001QW3KDMAxcegKryQWsQPKdmPY/QXEPkBj+"
        + "OyBOUPv6FTB9yJ6xtLJmdwUAvsZ9tBfdAx89UBHhdqnv0FKyldZx5Ai0e2shLHfIrCPKXIq1yHsHOw479rQHU8v26QHRNEwiE55x5pOqoiwjZZ2yiS2I3FY6Y10uXjwvOdNe+BACzhQ4"
        + "pFuDur4kkTFBZGjGqGLJJx+jRrzrXLL2I3RlyAWlL79cqyVX4S+s9sax6TDpFb3yweS7ivaLUVc58sEA7+h6Bfud4SGEA4e2Cx2YO+naJkkrIik9UTeWcEo3e8z4hFqiNb6GfkMinjKq"
        + "LfRUclY92v6mGDe1K7KsJ89afiLP5sGM/I9vdZJYY+Rg2UAAAAAASUVORK5CYII=";

    public static List<byte[]> Sound()
    {
        var pixels = new byte[Width * Height * 4];
        // Every fourth byte is 255, which makes the picture opaque. The others follow a fixed
        // formula cut to a byte, so each run gives the same pixels: at i = 100 it is 10000 / 977 =
        // 10, xor 100 / 96 = 1, which makes 11.
        for (var i = 0; i < pixels.Length; i++) pixels[i] = (byte)(i % 4 == 3 ? 255 : i * i / 977 ^ i / Width);
        var writer = new ImageWriter();
        Action<Stream>[] kinds =
        [
            file => writer.WritePng(pixels, Width, Height, ColorComponents.RedGreenBlueAlpha, file),
            file => writer.WritePng(pixels, Width, Height, ColorComponents.RedGreenBlue, file),
            file => writer.WriteJpg(pixels, Width, Height, ColorComponents.RedGreenBlueAlpha, file, 80),
            file => writer.WriteTga(pixels, Width, Height, ColorComponents.RedGreenBlueAlpha, file),
            file => writer.WriteBmp(pixels, Width, Height, ColorComponents.RedGreenBlueAlpha, file),
        ];
        return [.. kinds.Select(Written), .. new[] { Photo, Drawing, InPasses }.Select(Convert.FromBase64String)];
    }

    /// <summary>A copy that was cut off, has wrong bytes, mostly in its head, or lost a part.</summary>
    public static byte[] Damage(byte[] sound, Random random)
    {
        // The input needs at least one byte, or the cases that change single bytes would index
        // past the end.
        byte[] file = [.. sound];
        switch (random.Next(5))
        {
            // The length kept runs from 0 to one less than the whole, so an empty file is
            // possible.
            case 0: return file[..random.Next(file.Length)];
            case 1: return file[..random.Next(Math.Min(HeadBytes, file.Length))];
            case 2:
                var from = random.Next(file.Length);
                // Joins what lies before one point to what follows from a second: with 50 and 80
                // the bytes 50 to 79 are lost. Both points may be the same, and then nothing is.
                return [.. file[..from], .. file[random.Next(from, file.Length)..]];
            case 3:
                for (var i = random.Next(1, 9); i > 0; i--) file[random.Next(Math.Min(HeadBytes, file.Length))] = (byte)random.Next(256);
                return file;
            default:
                // Flips 1 to 29 single bits anywhere in the file; two flips of the same bit cancel
                // out.
                for (var i = random.Next(1, 30); i > 0; i--) file[random.Next(file.Length)] ^= (byte)(1 << random.Next(8));
                return file;
        }
    }

    private static byte[] Written(Action<Stream> write)
    {
        using var file = new MemoryStream();
        write(file);
        return file.ToArray();
    }
}
