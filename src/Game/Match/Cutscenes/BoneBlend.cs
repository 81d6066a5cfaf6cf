/*
 * Moves the model's root and the bones under Bip01 from where they are now to a given pose,
 * matching nodes and pose by position in the list alone. Start gathers the nodes, then sets the
 * pose at once or runs Blend, which calls Show each frame with a growing share. A new Start ends
 * the blend before it and goes on from wherever that left the bones.
 */
namespace HV;

/// <summary>Brings a model into a pose that was taken from it, at once or within some seconds.</summary>
internal sealed class BoneBlend(Component model)
{
    private const float AtOnce = .01f;

    private Routine? running;

    public void Start(IReadOnlyList<(Vector3 Position, Quaternion Rotation)> pose, float seconds, bool ignoreRoot)
    {
        Stop();
        List<Transform> nodes = [model.Transform];
        Collect(model.Owner.Find("Bip01")!, nodes);
        // The pose must hold the root first and then the bones in Collect's order. The root is
        // skipped only after the pairing, or each bone would get its neighbour's place.
        Move[] moves = [.. nodes.Zip(pose, static (node, to) => new Move(node, node.LocalPosition, node.LocalRotation, to.Position, to.Rotation))
            .Skip(ignoreRoot ? 1 : 0)];
        if (seconds < AtOnce) Show(moves, 1);
        else running = model.Run(Blend(moves, seconds));
    }

    public void Stop()
    {
        running?.Stop();
        running = null;
    }

    /// <summary>The nodes that a pose holds, whether or not the whole man is hidden just now.</summary>
    private static void Collect(SceneObject node, List<Transform> into)
    {
        if (!node.ActiveSelf || IsAttached(node.Name)) return;
        into.Add(node.Transform);
        foreach (var child in node.Children) Collect(child, into);
    }

    private static bool IsAttached(string name) =>
        name.StartsWith("hair_", StringComparison.Ordinal) || name.StartsWith("card_", StringComparison.Ordinal)
        || name.StartsWith("trophy", StringComparison.Ordinal);

    private static IEnumerator Blend(Move[] moves, float seconds)
    {
        for (var passed = 0f; passed < seconds; passed += Clock.Delta)
        {
            Show(moves, passed / seconds);
            yield return null;
        }
        // The loop ends before the full share is shown, so this lands on the pose exactly.
        Show(moves, 1);
    }

    private static void Show(Move[] moves, float part)
    {
        foreach (var move in moves)
        {
            move.Node.LocalPosition = Vector3.Lerp(move.From, move.To, part);
            move.Node.LocalRotation = Quaternion.Lerp(move.FromTurn, move.ToTurn, part);
        }
    }

    private readonly record struct Move(Transform Node, Vector3 From, Quaternion FromTurn, Vector3 To, Quaternion ToTurn);
}
