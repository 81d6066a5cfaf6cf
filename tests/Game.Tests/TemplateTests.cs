namespace Game.Tests;

public sealed class TemplateTests
{
    [Fact]
    public void Every_template_fits_the_classes_that_it_names()
    {
        Template.Use(typeof(ResourcesManager).Assembly);
        Assert.NotEmpty(Assets.Search("UI/Windows/"));
        Assert.Empty(Template.CheckAll());
    }
}
