using System.Runtime.InteropServices;
using EngineMessages;
using Schema;

namespace HV;

/// <summary>The referee and his two linesmen, posed by the engine's frames.</summary>
public sealed class OfficialsUpdater : MatchListener, ReplayHandler
{
    private static readonly string[] Names = ["referee", "linesman", "linesman"];

    private readonly WideValues positions = new(), rotations = new();
    private PlayerBoneHolder[] _officials = [];

    /// <summary>A cutscene moves them.</summary>
    public bool SkipAIUpdate { get; set; }

    public override IEnumerable<OpCode>? FocusOpcode() => null;

    public override void OnMatchCreate(IMatch match, Peripherals peripherals)
    {
        _officials = Array.ConvertAll(Names, name =>
        {
            var model = match.InstantiatePlayer();
            model.Name = name;
            model.Get<PlayerRender>()!.SwitchLod(high: false);
            return model.Get<PlayerBoneHolder>()!;
        });
        _officials[0].Owner.Add<TimelinePlayerControler>().init(null, 0, match);
        peripherals.ApplyOfficials(_officials);
        foreach (var official in _officials) official.Get<PlayerRender>()!.SwitchLod(high: false);
    }

    public override void UpdateFrame(FrameDetail frame, float lerp_t, IMatch match)
    {
        if (!InCutscene(match)) Pose(frame.GetOfficialPosBytes(), frame.GetOfficialRotationBytes(), lerp_t);
    }

    public void UpdateFrame(CompactFrameDetail frame, float lerp_t, IMatch match) =>
        Pose(positions.Of(frame.GetOfficialPosBytes()), rotations.TurnsOf(frame.GetOfficialRotationBytes()), lerp_t);

    /// <summary>Moves them towards the frame that follows the one shown, by this part of the way that is left.</summary>
    public void Approach(FrameDetail next, float part, IMatch match)
    {
        if (InCutscene(match)) return;
        var places = MemoryMarshal.Cast<float, Vector3>(next.GetOfficialPosBytes());
        for (var i = 0; i < Math.Min(_officials.Length, places.Length); i++) _officials[i].Transform.Approach(places[i], part, keepHeight: true);
    }

    public override void OnMatchDestroy(IMatch match) => _officials = [];

    public override ReplayHandler GetReplayHandler() => this;
    public void OnReplayStart() { }
    public void UpdateReplayFrame(FrameDetail frame, float lerp_t, IMatch match) => UpdateFrame(frame, lerp_t, match);
    public void UpdateHighlightFrame(CompactFrameDetail frame, float lerp_t, IMatch match) => UpdateFrame(frame, lerp_t, match);
    public void OnReplayEnd() { }

    public void Show(bool show)
    {
        foreach (var official in _officials) official.Owner.SetActive(show);
    }

    /// <summary>Leaves only the referee.</summary>
    public void HideLinesman()
    {
        foreach (var linesman in _officials.Skip(1)) linesman.Owner.SetActive(false);
    }

    /// <summary>Leaves out a linesman who would hide what a camera shows, and only him.</summary>
    public void ClearView(Vector3 eye, Vector3 shown)
    {
        const float aside = 2;
        var look = Ground.Towards(eye, shown);
        foreach (var linesman in _officials.Skip(1))
        {
            var way = (linesman.Transform.Position - eye).Flat();
            var ahead = Vector3.Dot(way, look);
            var hides = ahead > 0 && ahead < Vector3.Dot(shown - eye, look) && (way - look * ahead).Length() < aside;
            linesman.Owner.SetActive(!hides);
        }
    }

    private bool InCutscene(IMatch match) =>
        SkipAIUpdate || match.CurrentState is AIMatchState.Leave_TiemLine or AIMatchState.Leave_Half_TiemLine or AIMatchState.March_In_Half;

    private void Pose(ReadOnlySpan<float> positions, ReadOnlySpan<float> rotations, float lerp_t)
    {
        var places = MemoryMarshal.Cast<float, Vector3>(positions);
        var turns = MemoryMarshal.Cast<float, Quaternion>(rotations);
        var bones = Rig.Bones.Count;
        for (var i = 0; i < Math.Min(_officials.Length, Math.Min(places.Length, turns.Length / bones)); i++)
            _officials[i].Pose(turns.Slice(i * bones, bones), places[i], lerp_t);
    }
}
