using Support.Pictures;

namespace Platform.Tests.Graphics;

/// <summary>Pictures that come from outside.</summary>
public sealed class OwnPictureTests
{
    // only a busy machine needs more than a moment
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private static readonly PictureRoom Small = new(32, 32), Template = new(32, 48, Stretches: true);

    private static readonly List<byte[]> Sound = DamagedPictures.Sound();

    [Fact]
    public void Every_kind_is_taken_and_a_photo_that_ends_within_its_head_is_refused()
    {
        Assert.All(Sound, static file => Assert.NotNull(TakenPicture.Of(file, Small)));
        foreach (var photo in Sound.Where(static file => file[0] == 0xFF))
            for (var end = 0; end < photo.Length / 4; end++) Assert.Null(Answer(photo[..end]));
    }

    /// <summary>A small share of what the bench damaged-pictures tries.</summary>
    [Fact]
    public void Damaged_pictures_are_answered()
    {
        var random = new Random(1);
        for (var i = 0; i < 600; i++) Answer(DamagedPictures.Damage(Sound[i % Sound.Count], random));
    }

    [Theory]
    [InlineData(96, 64, 32, 21)]
    [InlineData(300, 20, 32, 2)]
    [InlineData(1, 4000, 1, 32)]
    [InlineData(20, 10, 20, 10)] // small enough
    public void A_picture_shrinks_into_its_room_and_keeps_its_colours(int width, int height, int newWidth, int newHeight)
    {
        // green that can't be seen between red that can
        var pixels = new byte[width * height * 4];
        for (var i = 0; i < width * height; i++)
        {
            var seen = (i % width + i / width) % 2 == 0;
            (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 3]) = seen ? ((byte)255, (byte)0, (byte)255) : ((byte)0, (byte)255, (byte)0);
        }
        var file = Screenshot.Png(new Texture2D(width, height, pixels));
        var taken = TakenPicture.Of(file, Small)!;
        Assert.Equal((newWidth, newHeight, newHeight == height), (taken.Texture.Width, taken.Texture.Height, taken.File == file));
        Assert.All(taken.Texture.Pixels.Chunk(4).Where(static pixel => pixel[3] > 0), static pixel => Assert.Equal((255, 0), (pixel[0], pixel[1])));
        Assert.Equal(taken.Texture.Pixels, Texture2D.Decode(taken.File)!.Pixels);

        var stretched = TakenPicture.Of(file, Template)!.Texture;
        Assert.Equal((Math.Min(width, 32), Math.Min(height, 48)), (stretched.Width, stretched.Height));
    }

    private static TakenPicture? Answer(byte[] file)
    {
        var answer = Task.Run(() => TakenPicture.Of(file, Small));
        Assert.True(answer.Wait(Patience), $"{file.Length} bytes get no answer: {Convert.ToHexString([.. file.Take(8)])}");
        return answer.Result;
    }
}
