namespace HV;

/// <summary>Everything that a player's own looks are painted from.</summary>
public struct PlayerAppearancePathInfo
{
    public string? SkinPath;
    public string? FaceTexturePaths;
    public string? EyePath;
    public string? eyebrow;
    public string? beard;

    /// <summary>One texture for each digit.</summary>
    public string[]? CoatNumberPath;
    public string[]? ShortsNumberPath;

    public Color? HairColor;
    public Color? HairDarkColor;
    public Color? HairSpecColor;
    public Color BeardColor;
    public string? HairMeshName;

    /// <summary>The weights of the head shapes; the player's own array.</summary>
    public float[]? HeadData;

    public BodyType? BodyType;

    /// <summary>In centimetres.</summary>
    public int Height;

    /// <summary>Empty without gloves.</summary>
    public string? GlovePath;

    public int PlayerID;
    public bool IsFemale;

    public override readonly int GetHashCode()
    {
        var hash = new LookHash().AddText(SkinPath).AddText(FaceTexturePaths)
            .Add(HairColor).Add(HairDarkColor).Add(HairSpecColor).AddText(HairMeshName);
        if (BodyType is { } type) hash = hash.Add((int)type);
        if (Height != 0) hash = hash.Add(Height);
        hash = hash.Add((Color?)BeardColor).AddText(EyePath).AddText(eyebrow).AddText(beard);
        foreach (var digit in CoatNumberPath ?? []) hash = hash.Add(digit);
        return hash.Add(IsFemale ? 1 : 0).Value;
    }

    public override readonly bool Equals(object? obj) => obj != null && obj.GetHashCode() == GetHashCode();
}
