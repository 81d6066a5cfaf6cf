using EngineMessages;

namespace HV;

/// <summary>Shows the stick and the buttons that lie on the screen for the mouse, each with the key that does the same, or the swipe of a set piece.</summary>
public sealed class PointerLesson : Component
{
    private static readonly InputFunction[] InAttack = [InputFunction.Sprint, InputFunction.Shot, InputFunction.Longpass, InputFunction.Shortpass],
        InDefence = [InputFunction.Sprint, InputFunction.Sliding, InputFunction.Pressure, InputFunction.Switch];

    /// <summary>The picture of open play, that of a swipe, and the two sides to which a goalkeeper may dive.</summary>
    public SceneObject controls = null!, swipe = null!, sides = null!;

    /// <summary>On and below the buttons, in their order on the screen.</summary>
    public List<Label> captions = [], keys = [];

    /// <param name="bound">What the keys are bound to.</param>
    internal void Show(LegendTopic topic, List<KeyboardInput> bound)
    {
        var inPlay = topic is LegendTopic.Attack or LegendTopic.Defence;
        controls.SetActive(inPlay);
        swipe.SetActive(!inPlay);
        sides.SetActive(topic == LegendTopic.ShootOut);
        if (inPlay) Fill(topic, bound);
    }

    private void Fill(LegendTopic topic, List<KeyboardInput> bound)
    {
        var attack = topic == LegendTopic.Attack;
        foreach (var (i, function) in (attack ? InAttack : InDefence).Index())
        {
            var line = LegendLine.Of(topic).First(line => line.Function == function);
            captions[i].text = StringLoader.Instance.GetString(line.Text);
            keys[i].text = LegendRow.KeyOf(function, attack, pad: false, bound);
        }
    }
}
