namespace ContentBuilder;

public static class Steps
{
    /// <summary>In an order in which no step comes before one that it needs.</summary>
    public static IReadOnlyList<IStep> All { get; } =
    [
        new World.WorldStep(),
        new People.PeopleStep(),
        new Backdrop.BackdropStep(),
        new Ball.BallStep(),
        new Stadium.StadiumStep(),
        new LightMaps.LightMapsStep(),
        new Pictures.PicturesStep(),
        new TrophyRoom.TrophyRoomStep(),
        new Sound.SoundStep(),
        new Motion.MotionStep(),
    ];
}
