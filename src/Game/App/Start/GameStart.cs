namespace HV;

/// <summary>Hands the running loop to the game.</summary>
public static class GameStart
{
    public static void Begin()
    {
        Layers.Define();
        Template.Use(typeof(GameStart).Assembly);
        Scenes.Load("Scenes/Boot");
    }
}
