/*
 * Measures the frame rate once a second while switched on, and hides the banner when the average
 * of the last ten readings is below 44.99. StartWorking and StopWorking only set a flag that the
 * Watch coroutine reads. The first living instance persists, and later ones destroy themselves.
 */
namespace HV;

/// <summary>Takes the banner away from a device that is too slow with it.</summary>
public sealed class BannerSwitch : Component
{
    private const int recordNumber = 10;

    /// <summary>45 frames a second, less what the rounding of the clock may cost.</summary>
    private const float LeastFps = 44.99f;

    private readonly Queue<float> recordFpses = [];
    private bool working;

    static BannerSwitch() => Loop.OnReset(static () => inst = null);

    public static BannerSwitch? inst { get; private set; }

    public void StartWorking() => working = true;
    public void StopWorking() => working = false;

    protected override void Awake()
    {
        if (inst.Alive())
        {
            Owner.Destroy();
            return;
        }
        inst = this;
        Owner.Persist();
    }

    protected override void Start() => Run(Watch());

    private IEnumerator Watch()
    {
        var second = new WaitSeconds(1);
        while (true)
        {
            while (!working) yield return null;
            Log.Info("BannerSwitch start working");
            while (working)
            {
                var time = Clock.Now;
                var frame = Clock.Frame;
                yield return second;
                // A reading during which work was stopped is dropped.
                if (working) Judge((Clock.Frame - frame) / (Clock.Now - time));
            }
            recordFpses.Clear();
            Log.Info("BannerSwitch stop working");
        }
    }

    private void Judge(float fps)
    {
        recordFpses.Enqueue(fps);
        // Ten readings only fill the queue; the eleventh pushes out the oldest and brings the
        // first verdict. Nine readings of 45 and one of 40 average 44.5, which hides the banner.
        if (recordFpses.Count <= recordNumber) return;
        recordFpses.Dequeue();
        if (recordFpses.Average() < LeastFps) Win_HighlightBanner.HideBanner();
    }
}
