namespace Game.Tests;

public sealed class TemplateTests
{
    [Fact]
    public void Every_template_fits_the_classes_that_it_names()
    {
        Template.Use(typeof(GameData).Assembly);
        Template.Use(typeof(GameStart).Assembly);
        Assert.NotEmpty(Assets.Search("UI/Windows/"));
        Assert.Empty(Template.CheckAll());
    }
}
