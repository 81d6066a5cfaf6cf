namespace Support;

public static class Skipping
{
    /// <summary>Waits as <see cref="TestHost.Until"/> does, and clicks away the cutscenes on the way.</summary>
    public static void UntilSkipping(this TestHost host, Func<bool> answer, float maxSeconds = 10) => host.Until(() =>
    {
        ScriptedPlayer.SkipScene();
        return answer();
    }, maxSeconds);
}
