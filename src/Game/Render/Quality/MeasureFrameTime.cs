using System.Diagnostics;

namespace Common;

/// <summary>Frames a second, and the time from a frame's first physics step to the end of its drawing. Only a camera's object learns of the drawing.</summary>
public sealed partial class MeasureFrameTime : Component
{
    private const float SampleSeconds = 2;

    private readonly FrameTimeCalculator _calculateSmall = new(6, 10), _calculateLarge = new(12, 20);
    private long _starttime;
    private float _totolTime, _lasttime;
    private bool _isFirstcallInFrame = true;
    private int _fpsCounter, _validateTime, _framecount;

    public float FPS { get; private set; }

    /// <summary>The last two frames were drawn.</summary>
    public bool HadValidTime() => _validateTime < 2;

    /// <summary>Seconds, over about a second.</summary>
    public float GetRecentFrameTime() => _calculateSmall.GetAvgTime();

    /// <summary>Seconds, over about four seconds.</summary>
    public float GetAvgFrameTime() => _calculateLarge.GetAvgTime();

    protected override void Start()
    {
        _lasttime = Clock.Now;
        Run(WaitForNextFrame());
    }

    protected override void FixedUpdate()
    {
        if (_isFirstcallInFrame) _starttime = Stopwatch.GetTimestamp();
        _isFirstcallInFrame = false;
    }

    protected override void OnPostRender()
    {
        if (_isFirstcallInFrame) return;
        _validateTime = 0;
        _totolTime = (float)Stopwatch.GetElapsedTime(_starttime).TotalSeconds;
    }

    protected override void LateUpdate()
    {
        _fpsCounter++;
        var elapsed = Clock.Now - _lasttime;
        if (elapsed <= SampleSeconds) return;
        FPS = _fpsCounter / elapsed;
        (_lasttime, _fpsCounter) = (Clock.Now, 0);
    }

    private IEnumerator WaitForNextFrame()
    {
        while (true)
        {
            yield return EndOfFrame.I;
            // a frame without a physics step was not measured
            if (_isFirstcallInFrame) continue;
            _isFirstcallInFrame = true;
            if (_validateTime == 0)
            {
                _calculateSmall.AddFrame(_totolTime, _framecount);
                _calculateLarge.AddFrame(_totolTime, _framecount++);
            }
            if (_validateTime < 2) _validateTime++;
        }
    }
}
