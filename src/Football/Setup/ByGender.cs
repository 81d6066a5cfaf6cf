namespace Football;

internal readonly record struct ByGender(float Men, float Women)
{
    public float For(Profile profile) => profile.Female ? Women : Men;
}
