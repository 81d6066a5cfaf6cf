namespace HV;

// Components that developers' scenes may name. None of them does anything.

public sealed class TestCompression : Component;

public sealed class TestMatchBatch : Component
{
    public void OnStartMatch() { }
}

public sealed class DebugSettingOption : Component;

public sealed class DebugSupport : Component;
