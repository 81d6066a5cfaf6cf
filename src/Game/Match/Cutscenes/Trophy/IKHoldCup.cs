/*
 * Init looks up the trophy's name in the HoldCupIKConfigs table, and Take sets the trophy's local
 * pose and keeps that entry's wrist and finger values. From then on OnAnimatorIk applies them at
 * each IK pass, placing both wrists relative to the trophy, so the hands follow wherever the
 * trophy is carried.
 */
namespace HV;

/// <summary>Pins the hands of a man to the trophy under his "Dummy_cup" and bends his fingers round it.</summary>
public sealed class IKHoldCup : Component
{
    /// <summary>The animator's numbers of the thumbs' first bones; the other fourteen of a hand follow each.</summary>
    private const int LeftThumb = 24, RightThumb = 39;

    private static readonly Quaternion HandAxes = Turn.Euler(0, -90, 0) * Turn.Euler(0, 0, 180);

    public HoldCupIKConfigs? configs;
    public bool PlayAnimOnStart;

    private Animator anim = null!;
    private SceneObject? cup;
    private Vector3 leftIKPos, rightIKPos;
    private Quaternion leftIKQua = Quaternion.Identity, rightIKQua = Quaternion.Identity;
    private FingerIKConfigs leftHandFinger = null!, rightHandFinger = null!;

    /// <summary>Puts the trophy that the model already carries in its place.</summary>
    public void Init(SceneObject player)
    {
        // Without a "Dummy_cup" or a child under it nothing is set up, and OnAnimatorIk goes on
        // doing nothing.
        if (player.Find("Dummy_cup") is not { Children: [var held, ..] }) return;
        cup = held;
        configs ??= ResourcesManager.Instance.LoadPrefab(HoldCupIKConfigs.Path)!.Get<HoldCupIKConfigs>()!;
        var entry = configs.cupNames.IndexOf(cup.Name);
        // An unknown trophy is logged and then held by entry 0, so the table needs at least one
        // entry.
        if (entry < 0) Log.Error("Cup not found in IK config");
        Take(configs, Math.Max(0, entry), cup.Transform);
    }

    protected override void Awake() => anim = Get<Animator>()!;

    protected override void Start()
    {
        if (!PlayAnimOnStart) return;
        anim.Enabled = true;
        anim.Play("worlducp_hold_trophy");
        Init(Owner);
    }

    protected override void OnAnimatorIk(int layer)
    {
        // Before Init has found a trophy the finger grips are still null, so this check also
        // guards the calls to Bend.
        if (!cup.Alive()) return;
        Pin(left: true, cup.Transform, leftIKPos, leftIKQua);
        Pin(left: false, cup.Transform, rightIKPos, rightIKQua);
        Bend(LeftThumb, leftHandFinger);
        Bend(RightThumb, rightHandFinger);
    }

    private void Take(HoldCupIKConfigs table, int entry, Transform trophy)
    {
        trophy.LocalScale = table.cupLocalScale[entry];
        trophy.LocalRotation = table.cupLocalRotation[entry];
        trophy.LocalPosition = table.cupLocalPos[entry];
        leftIKPos = table.LeftHandIKPos[entry];
        leftIKQua = table.LeftHandIKRotation[entry];
        rightIKPos = table.RightHandIKPos[entry];
        rightIKQua = table.RightHandIKRotation[entry];
        leftHandFinger = table.leftFinger[entry];
        rightHandFinger = table.rightFinger[entry];
    }

    /// <summary>
    /// The stored wrist is in the trophy's space: its full world matrix, scale included, gives the
    /// position. The rotation is applied from right to left, HandAxes first, then the stored turn,
    /// then the trophy's own.
    /// </summary>
    private void Pin(bool left, Transform trophy, Vector3 place, Quaternion turn) =>
        anim.Hand(left, Vector3.Transform(place, trophy.World), trophy.Rotation * turn * HandAxes, pointWeight: 1, rotationWeight: 1);

    /// <summary>
    /// Three bone numbers go to each finger. For the left hand finger 1 gets 27 to 29 and finger 4
    /// gets 36 to 38, just before RightThumb at 39.
    /// </summary>
    private void Bend(int thumb, FingerIKConfigs grip)
    {
        for (var finger = 0; finger < FingerIKConfigs.Fingers; finger++)
        {
            var first = thumb + 3 * finger;
            anim.SetBone(first, grip._1stPhalange[finger]);
            anim.SetBone(first + 1, grip._2ndPhalange[finger]);
            anim.SetBone(first + 2, grip._3rdPhalange[finger]);
        }
    }
}
