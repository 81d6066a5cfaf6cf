namespace HV;

/// <summary>Keeps one instance of each particle effect, loaded at its first use.</summary>
public sealed class Effects : Singleton<Effects>
{
    private const string k_effect_dir = "Assets/GameData/Effects/";

    private readonly Dictionary<EffectID, SceneObject> _allEffects = [];
    private readonly List<SceneObject> allLoadEffectGo = [];
    private SceneObject? _effectParent;

    private SceneObject Parked
    {
        get
        {
            if (_effectParent.Alive()) return _effectParent;
            _effectParent = new SceneObject("Effects");
            _effectParent.Persist();
            return _effectParent;
        }
    }

    /// <summary>Plays every particle system that is switched on, at the transform and below it.</summary>
    public static void PlayEffectWithChilds(Transform transform)
    {
        foreach (var system in transform.Owner.GetAll<ParticleSystem>())
            if (system.Owner.Active) system.Play();
    }

    /// <summary>True when it failed, because the effect has no template.</summary>
    public bool LoadEffect(EffectID id)
    {
        if (ResourcesManager.Instance.LoadPrefab($"{k_effect_dir}{id}.prefab")?.Clone(Parked) is not { } made) return true;
        made.Name = id.ToString();
        made.SetActive(false);
        allLoadEffectGo.Add(made);
        _allEffects[id] = made;
        return false;
    }

    /// <summary>None when the effect has no template.</summary>
    public SceneObject? GetEffectObj(EffectID id)
    {
        if (_allEffects.GetValueOrDefault(id) is { } known && known.Alive()) return known;
        _allEffects.Remove(id);
        return LoadEffect(id) ? null : _allEffects[id];
    }

    /// <summary>Destroys every instance that was loaded, wherever it has been put.</summary>
    public void Clear()
    {
        foreach (var effect in allLoadEffectGo)
            if (effect.Alive()) effect.Destroy();
        allLoadEffectGo.Clear();
        _allEffects.Clear();
    }

    /// <summary>Starts the effect anew; the caller may put it below another object.</summary>
    public SceneObject? Play(EffectID id, Vector3 position, float scale, Quaternion rotation, bool loop)
    {
        if (GetEffectObj(id) is not { } effect) return null;
        effect.SetActive(true);
        (effect.Transform.Position, effect.Transform.Rotation) = (position, rotation);
        var turn = Turn.ToEuler(rotation);
        foreach (var system in effect.GetAll<ParticleSystem>())
        {
            system.loop = loop;
            system.Transform.LocalScale = new Vector3(scale);
            if (turn != Vector3.Zero) system.StartRotation = turn;
            system.Play();
            system.Time = 0;
        }
        return effect;
    }

    public void Stop(EffectID id)
    {
        if (!_allEffects.TryGetValue(id, out var effect) || !effect.Alive()) return;
        effect.Get<ParticleSystem>()?.StopAll();
        effect.SetParent(Parked);
        effect.SetActive(false);
    }
}
