/*
 * Welds vertices that lie at one place, links the welded ones along triangle edges, then chooses
 * greedily from the most linked outwards. Weld, Link and Spread must run in that order, as each
 * reads what the one before left in the shared vertices. For a quad of triangles 0-1-2 and 0-2-3,
 * vertex 0 is chosen and the other three are ruled out.
 */
namespace HV;

/// <summary>Picks vertices that are spread evenly over a mesh: no two of them share an edge.</summary>
internal sealed class Centralities
{
    private const float SamePlaceSquared = 1e-10f;

    private readonly CVertexData[] vertices;
    private readonly bool[] central;

    private Centralities(int count)
    {
        vertices = [.. Enumerable.Range(0, count).Select(static _ => new CVertexData())];
        central = new bool[count];
    }

    /// <summary>One flag for each vertex.</summary>
    public static bool[] Of(Mesh mesh)
    {
        var search = new Centralities(mesh.Vertices.Length);
        search.Weld(mesh.Vertices);
        search.Link(mesh.Subs);
        // Later seeds serve parts of the mesh that earlier ones did not reach. Replicas hold no
        // links, so they come after all linked masters and are marked by then.
        foreach (var seed in search.MostLinkedFirst(Enumerable.Range(0, mesh.Vertices.Length)))
            if (!search.vertices[seed].isMarked) search.Spread(seed);
        return search.central;
    }

    /// <summary>Seams double their vertices.</summary>
    private void Weld(Vector3[] places)
    {
        // With X in order, the scan behind a master can stop early instead of comparing all pairs.
        var order = Enumerable.Range(0, places.Length).Order(new Vector3Comparer(places)).ToArray();
        for (var i = 0; i < order.Length; i++)
        {
            var master = order[i];
            if (vertices[master].isMarked) continue;
            foreach (var other in order.AsSpan(i + 1))
            {
                if (Vector3.DistanceSquared(places[other], places[master]) < SamePlaceSquared)
                {
                    vertices[other].masterVertex = master;
                    vertices[other].isMarked = true;
                    vertices[master].replicaVertices.Add(other);
                }
                else if (places[other].X != places[master].X)
                {
                    break;
                }
            }
        }
    }

    private void Link(ushort[][] subs)
    {
        foreach (var triangle in subs.SelectMany(static sub => sub.Chunk(3)))
        {
            var corners = Array.ConvertAll(triangle, corner => vertices[corner].masterVertex < 0 ? corner : vertices[corner].masterVertex);
            // welding may leave a triangle with two corners alike, and a vertex is not its own neighbour
            foreach (var corner in corners) vertices[corner].linkedVertices.AddRange(corners.Where(other => other != corner));
        }
        foreach (var vertex in vertices)
        {
            vertex.linkedVertices = [.. vertex.linkedVertices.Distinct()];
            // Weld marked replicas; from here on a mark means decided, either central or ruled
            // out.
            vertex.isMarked = false;
        }
        // Needs a pass of its own, since sorting compares neighbour counts that must already be
        // free of repeats: two triangles on one edge link its ends twice.
        foreach (var vertex in vertices) vertex.linkedVertices = MostLinkedFirst(vertex.linkedVertices);
    }

    private List<int> MostLinkedFirst(IEnumerable<int> indices) => [.. indices.Order(new LinkedVertexCountComparer(vertices))];

    /// <summary>Goes outwards from a vertex, two edges at a time.</summary>
    private void Spread(int seed)
    {
        SetCentralVertex(seed, isCentralVertex: true);
        var queue = new Queue<int>([seed]);
        while (queue.TryDequeue(out var from))
        {
            foreach (var neighbour in vertices[from].linkedVertices)
            {
                // An unmarked vertex has no central neighbour, so choosing it keeps the rule. The
                // search runs anew for each neighbour and sees the marks just set.
                var next = vertices[neighbour].linkedVertices.FirstOrDefault(index => !vertices[index].isMarked, -1);
                if (next < 0) continue;
                SetCentralVertex(next, isCentralVertex: true);
                queue.Enqueue(next);
            }
        }
    }

    /// <summary>
    /// Expects a master, as replicas hold neither links nor twins. Neighbours are passed false and
    /// return before the last loop, so the recursion goes one level deep.
    /// </summary>
    private void SetCentralVertex(int index, bool isCentralVertex)
    {
        foreach (var twin in vertices[index].replicaVertices.Prepend(index))
        {
            central[twin] = isCentralVertex;
            vertices[twin].isMarked = true;
        }
        if (!isCentralVertex) return;
        foreach (var neighbour in vertices[index].linkedVertices) SetCentralVertex(neighbour, isCentralVertex: false);
    }

    private sealed class Vector3Comparer(Vector3[] vertices) : IComparer<int>
    {
        public int Compare(int a, int b) => vertices[a].X.CompareTo(vertices[b].X);
    }

    private sealed class LinkedVertexCountComparer(CVertexData[] vertices) : IComparer<int>
    {
        /// <summary>
        /// Comparing b with a puts the higher count first.
        /// </summary>
        public int Compare(int a, int b) => vertices[b].linkedVertices.Count.CompareTo(vertices[a].linkedVertices.Count);
    }
}
