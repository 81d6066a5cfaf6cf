using System.Security.Cryptography;
using System.Text;

namespace HV;

/// <summary>The form of every save file: the digest of the record, then the record.</summary>
internal static class SaveImage
{
    public const int HASH_BYTES = 16;

    private static readonly byte[] Suffix = Encoding.ASCII.GetBytes(PlayerSetting.DigestSuffix);

    public static byte[] Digest(ReadOnlySpan<byte> record)
    {
        using var md5 = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        md5.AppendData(record);
        md5.AppendData(Suffix);
        return md5.GetHashAndReset();
    }

    public static bool IsSound(ReadOnlySpan<byte> image) =>
        image.Length >= HASH_BYTES && image[..HASH_BYTES].SequenceEqual(Digest(image[HASH_BYTES..]));
}
