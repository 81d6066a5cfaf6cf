namespace HV;

/// <summary>Dresses the models of a match.</summary>
internal static class PlayerModels
{
    /// <summary>Each model as the player of the same place, in the kit of a team.</summary>
    public static void Dress(IReadOnlyList<SceneObject> models, int jersey, IReadOnlyList<ClubPlayer> players) { }

    public static void Hide(PlayerBoneHolder model) { }
}
