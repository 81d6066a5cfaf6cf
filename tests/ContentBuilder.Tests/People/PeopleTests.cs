/*
 * Measures the generated people as geometry: the body mesh, hair, sleeves, badge area and the
 * object tree of the player template. The tests build each piece with the builder's own classes
 * and compare positions, weights or edges with fixed limits. ShareOfOutwardTriangles and OpenEdges
 * turn a surface into something that can be counted, and Numbers reads vectors from the template's
 * XML.
 */
using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using ContentBuilder.Geometry;
using ContentBuilder.People;
using Platform;
using Schema;

namespace ContentBuilder.Tests.People;

public class PeopleTests
{
    [Fact]
    public void The_body_is_stored_as_the_game_expects_it()
    {
        var figure = Figure.Make(female: false, longSleeves: false, isFar: false);
        var mesh = new ModelBuilder().Add(figure.Skin).Add(figure.Coat).Add(figure.Shorts, figure.Socks).Add(figure.Boots).Build("body");

        // arms out, left hand at -x, toes forward, feet on the ground
        var leftHand = Enumerable.Range(0, mesh.Vertices.Length).Where(i => mesh.Weights![i] is { Bone0: (byte)Bone.LeftHand, Weight0: > .9f }).ToArray();
        // Assert.All accepts an empty collection, so without this line the two checks below would
        // pass if no vertex followed the hand.
        Assert.NotEmpty(leftHand);
        Assert.All(leftHand, i => Assert.InRange(mesh.Vertices[i].X, -1f, -.7f));
        Assert.All(leftHand, i => Assert.InRange(mesh.Vertices[i].Y, 1.42f, 1.58f));
        Assert.InRange(mesh.Bounds.Min.Y, 0, .02f);
        Assert.True(mesh.Bounds.Max.Z > .15f);
        Assert.All(mesh.Weights!, w => Assert.Equal(1, w.Weight0 + w.Weight1 + w.Weight2 + w.Weight3, 3));
        Assert.All(mesh.Subs, sub => Assert.True(ShareOfOutwardTriangles(mesh, sub) > .93f));
    }

    /// <summary>
    /// Compares each triangle's winding with the sum of its corner normals. For a = (0,0,0), b =
    /// (1,0,0), c = (0,1,0) the cross product is (0,0,1); with three normals of (0,0,1) the dot
    /// product is 3 and the triangle counts, while swapping b and c gives -3. A triangle without
    /// area gives 0 and counts as outward.
    /// </summary>
    private static float ShareOfOutwardTriangles(Mesh mesh, ushort[] sub)
    {
        var outward = 0;
        for (var i = 0; i < sub.Length; i += 3)
        {
            Vector3 a = mesh.Vertices[sub[i]], b = mesh.Vertices[sub[i + 1]], c = mesh.Vertices[sub[i + 2]];
            if (Vector3.Dot(Vector3.Cross(b - a, c - a), mesh.Normals[sub[i]] + mesh.Normals[sub[i + 1]] + mesh.Normals[sub[i + 2]]) >= 0) outward++;
        }
        return outward / (sub.Length / 3f);
    }

    [Fact]
    public void No_scalp_shows_at_the_crown_and_no_slit_at_a_far_wrist()
    {
        var hair = new HairMesh(isFar: false);
        new Cap().Grow(hair, new Hairline(45));
        Assert.Empty(OpenEdges(hair.Surface, HeadField.ToWorld(Scalp.At(0, 90)), reach: .02f));
        var arms = new Arms(new ClothField(new BodyField(female: true), longSleeves: false), isFar: true).Make();
        Assert.Empty(OpenEdges(arms, Skeleton.Wrist, reach: .05f));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_raised_shoulder_lifts_a_badge_almost_as_one_piece(bool female)
    {
        // where the coat's texture has the badge, and one row of the mesh round it
        var badge = new RectF(562, 595, 32, 35);
        var coat = Figure.Make(female, longSleeves: false, isFar: false).Coat;
        // Uv runs from 0 to 1 and the badge is given in pixels of a 1024 texture, hence the
        // factor. Each share is the weight of the left clavicle after WithShoulders has spread it.
        var shares = Enumerable.Range(0, coat.Points.Count).Where(i => badge.Contains(coat.Uv[i] * 1024))
            .Select(i => BoneWeights.WithShoulders(coat.Weights[i], coat.Points[i])[(int)Bone.LeftClavicle]).ToArray();
        // A single point would have a spread of 0 and prove nothing.
        Assert.True(shares.Length > 1);
        Assert.InRange(shares.Max() - shares.Min(), 0, .15f);
    }

    /// <summary>The middles of edges that belong to one triangle only.</summary>
    private static List<Vector3> OpenEdges(Surface surface, Vector3 place, float reach)
    {
        // Edges are matched by their middles and not by point indices, so triangles that meet at
        // duplicated points still count as joined.
        List<Vector3> middles = [];
        for (var i = 0; i < surface.Triangles.Count; i++)
        {
            // Closes the triangle: corners 3, 4 and 5 give the edges 3-4, 4-5 and 5-3.
            var next = i % 3 == 2 ? i - 2 : i + 1;
            Vector3 a = surface.Points[surface.Triangles[i]], b = surface.Points[surface.Triangles[next]];
            // Edges of no length are left out, because where a triangle collapses to a line they
            // have no partner and would look open.
            if (Vector3.Distance(a, b) > 1e-4f && Vector3.Distance((a + b) / 2, place) < reach) middles.Add((a + b) / 2);
        }
        // A wrong place or too small a reach would find no edges at all, and the callers would
        // take that for a closed surface.
        Assert.NotEmpty(middles);
        // Each middle finds itself, so a count of 1 means no second triangle shares the edge.
        return middles.FindAll(middle => middles.Count(other => Vector3.Distance(middle, other) < 1e-4f) == 1);
    }

    /// <summary>
    /// Looking up by part of a name takes the first match, so a style whose name contains another's
    /// must come after it in HairStyles.All.
    /// </summary>
    [Fact]
    public void The_first_hairstyle_that_contains_a_name_is_the_one_meant() =>
        Assert.All(HairStyles.All, style => Assert.Equal(style.Name, HairStyles.All.First(s => s.Name.Contains(style.Name)).Name));

    [Fact]
    public void The_templates_objects_rest_where_the_rig_says()
    {
        var places = new Dictionary<string, Matrix4x4>();
        Visit(PlayerTemplate.Make(clips: []), Matrix4x4.Identity);
        foreach (var node in Rig.Nodes)
        {
            Assert.True((places[node.Name].Translation - node.Rest).Length() < 1e-3f, node.Name);
            var expected = Matrix4x4.CreateFromQuaternion(Rig.RestTurn(node.Name));
            Assert.Equal(expected.M11, places[node.Name].M11, 3);
            Assert.Equal(expected.M33, places[node.Name].M33, 3);
        }

        void Visit(XElement o, Matrix4x4 parent)
        {
            var turn = Numbers(o, "rot");
            // System.Numerics transforms row vectors, so the leftmost factor acts first: the
            // object's own turn, then its offset, then the parent's placing.
            var place = Matrix4x4.CreateFromQuaternion(Turn.Euler(turn)) * Matrix4x4.CreateTranslation(Numbers(o, "pos")) * parent;
            places[(string)o.Attribute("name")!] = place;
            foreach (var child in o.Elements("o")) Visit(child, place);
        }
    }

    /// <summary>
    /// An absent attribute means zero, so an object without "rot" is not turned. The invariant
    /// culture keeps "0.5" readable on machines that write a decimal comma.
    /// </summary>
    private static Vector3 Numbers(XElement o, string name) =>
        o.Attribute(name) is { } text ? new(Array.ConvertAll(text.Value.Split(' '), n => float.Parse(n, CultureInfo.InvariantCulture))) : Vector3.Zero;
}
