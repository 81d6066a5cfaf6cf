namespace Support;

public static class Lessons
{
    /// <summary>The user has read the help that opens by itself.</summary>
    public static void Skip()
    {
        EasySave.SetInt("_teaching", 1);
        EasySave.SetInt("_teaching_shootout", 1);
    }
}
