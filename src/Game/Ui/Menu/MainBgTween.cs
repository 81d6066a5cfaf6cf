/*
 * Moves each picture from its start to its end in five seconds and back in five more, over and
 * over.
 */
namespace HV;

/// <summary>Lets two pictures behind the menu drift to and fro against each other.</summary>
public sealed class MainBgTween : Component
{
    private const float Seconds = 5;

    public RectTransform bg1 = null!, bg2 = null!;
    public Vector2 bg1Start, bg1End, bg2Start, bg2End;

    protected override void Start()
    {
        // The easings are swapped between the two calls: this picture sets off fast and slows down
        // while the other sets off slowly and gains speed.
        Drift(bg1, bg1Start, bg1End, Ease.OutSine, Ease.InSine);
        Drift(bg2, bg2Start, bg2End, Ease.InSine, Ease.OutSine);
    }

    private static void Drift(RectTransform picture, Vector2 start, Vector2 end, Ease there, Ease back)
    {
        picture.AnchoredPosition = start;
        Tween.Sequence()
            .Append(picture.MoveTo(end, Seconds).Ease(there))
            .Append(picture.MoveTo(start, Seconds).Ease(back))
            .Loop();
    }
}
