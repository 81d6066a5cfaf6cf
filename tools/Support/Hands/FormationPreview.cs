namespace Support;

/// <summary>Opens the developers' formation preview without the game around it, and works it with the pointer.</summary>
internal static class FormationPreview
{
    private const int LongestWait = 20_000;

    public static void Open()
    {
        Layers.Define();
        Template.Use(typeof(TestFormation).Assembly);
        Scenes.Load(TestFormation.Scene);
    }

    /// <summary>Runs until the engine has answered for the markers as they stand now.</summary>
    public static void Settle(TestHost host)
    {
        var answers = 0;
        var until = Environment.TickCount64 + LongestWait;
        Connection.Instance.AddListener(Count);
        // the first answer may be to an older question
        while (answers < 2)
        {
            if (Environment.TickCount64 > until) throw new TimeoutException("The engine does not answer.");
            host.Run(1);
            Thread.Sleep(5);
        }
        Connection.Instance.RemoveListener(Count);

        void Count(GameMessage message) => answers += (OpCode)message.OpCode == OpCode.ScFormationPositions ? 1 : 0;
    }

    public static void PointAt(Vector3 place) => Input.State.Move(0, Camera.Main!.ToScreen(place).AsVector2());

    public static void Drag(TestHost host, Vector3 from, Vector3 to)
    {
        PointAt(from);
        Input.State.Press(0, true);
        host.Run(1);
        PointAt(to);
        host.Run(1);
        Input.State.Press(0, false);
        // a hand does not stop when it lets go
        PointAt(from);
        host.Run(1);
    }
}
