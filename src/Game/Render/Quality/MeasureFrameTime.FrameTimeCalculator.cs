/*
 * Keeps a running mean of frame times in a ring of buckets, so that no single frame has to be
 * stored.
 */
namespace Common;

public partial class MeasureFrameTime
{
    /// <summary>The mean of the last frames, summed in buckets of which the oldest is emptied for the newest.</summary>
    public sealed class FrameTimeCalculator(int BUCKET_COUNT, int BUCKET_CAPACITY)
    {
        private const float Unknown = .016f;

        private readonly float[] _timeConsumed2 = new float[BUCKET_COUNT];
        private int _measuredFrameCount;

        public void AddFrame(float time, int framecount)
        {
            // Needs framecount to start at 0 and rise by one a call. With 6 buckets of 10, frame
            // 60 empties bucket 0 and the count goes from 60 to 50, then 51; the mean thus spans
            // 51 to 60 frames.
            var slot = framecount % (BUCKET_COUNT * BUCKET_CAPACITY);
            var bucket = slot / BUCKET_CAPACITY;
            if (framecount >= BUCKET_COUNT * BUCKET_CAPACITY && slot % BUCKET_CAPACITY == 0)
            {
                _timeConsumed2[bucket] = 0;
                _measuredFrameCount -= BUCKET_CAPACITY;
            }
            _timeConsumed2[bucket] += time;
            _measuredFrameCount++;
        }

        public float GetAvgTime() => _measuredFrameCount == 0 ? Unknown : _timeConsumed2.Sum() / _measuredFrameCount;
    }
}
