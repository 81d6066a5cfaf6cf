/*
 * Checks the shape of the trophies in two ways. Finished models are saved, read back and measured,
 * and the profiles of bowls are sampled to see that the inner wall stays within the outer one.
 */
using System.Numerics;
using ContentBuilder.Pictures.Trophies;
using Platform;
using Body = ContentBuilder.Pictures.Trophies.Body;

namespace ContentBuilder.Tests.Pictures;

public class TrophyTests
{
    /// <summary>The trophy room's columns are 296 wide and show trophies 120 times as large as their models.</summary>
    private const float Column = 296 / 120f;

    [Fact]
    public void Trophies_stand_on_the_ground_and_fit_their_columns()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            foreach (var trophy in Trophy.All)
            {
                TrophyModel.Build(trophy).Save(folder.FullName, trophy.Name);
                // Measures what was really written to the file, in which Z points up.
                var places = MeshFile.Read(File.ReadAllBytes(Path.Combine(folder.FullName, $"{trophy.Name}.mesh"))).Vertices;
                var (low, high) = (places.Aggregate(Vector3.Min), places.Aggregate(Vector3.Max));
                Assert.True(MathF.Abs(low.Z) < .01f && high.Z is > 1.9f and < 2.95f && high.X - low.X < Column, $"{trophy.Name} reaches from {low} to {high}.");
            }
        }
        finally
        {
            folder.Delete(true);
        }
    }

    [Fact]
    public void The_inside_of_a_bowl_shows_nowhere_through_its_outside()
    {
        for (var variety = 0; variety < 7; variety++)
        {
            var outline = Bowls.Pick(variety);
            var widths = Bowls.Widths(outline);
            var whole = Bowls.Hollow(outline, 1, 0, 1);
            // Starts past the points of the outline, so only the inner wall is sampled: with 10
            // outline points among 21 the first value is 10 / 20 = .5.
            for (var at = outline.Length / (whole.Length - 1f); at < 1; at += .01f)
            {
                var inside = Body.Curve(whole, at);
                // From height 1 upwards there is no outside left to compare with.
                Assert.True(inside.Y >= 1 || inside.X < widths(inside.Y), $"bowl {variety} at {inside}");
            }
        }
    }
}
