using Google.Protobuf;

namespace Game.Tests.Match.Sound;

/// <summary>A match that only its commentator follows. Each of his lines lasts a second.</summary>
internal sealed class SpokenMatch : StandInMatch, IDisposable
{
    private const int Rate = 8000;

    private readonly Commentator commentator;
    private readonly AudioSource voice;

    public SpokenMatch()
    {
        Assets.Provide(Const.CommentatorSoundRoot, static path => new AudioClip(new short[Rate], 1, Rate) { Name = Path.GetFileNameWithoutExtension(path) });
        Ball = new SceneObject("ball").Transform;
        commentator = new SceneObject("commentator").Add<Commentator>();
        Host.Run(1);
        commentator.OnMatchCreate(this, new Peripherals());
        voice = Host.Widget("CommentatorSource").Get<AudioSource>()!;
    }

    public TestHost Host { get; } = TestHost.Headless();

    /// <summary>What he says now.</summary>
    public string Line => voice.IsPlaying ? voice.clip!.Name["vfx_".Length..] : "";

    /// <summary>The same without the line's number.</summary>
    public string Spoken => Line.TrimEnd('_', '0', '1', '2', '3', '4', '5', '6', '7', '8', '9');

    public override Transform Ball { get; }
    public override int StarterPlayerCount => 11;

    public void Tell(OpCode code, IMessage? message = null) => commentator.HandleMessage(code, message, this);
    public void Wait(float seconds) => Host.Run((int)(seconds * 60));

    public void Dispose()
    {
        commentator.OnMatchDestroy(this);
        Host.Dispose();
    }
}
