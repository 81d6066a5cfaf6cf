namespace Common;

public static class DelegateHelper
{
    /// <summary>The same method, whatever object it is bound to.</summary>
    public static bool DelegateEqual(Delegate del1, Delegate del2) =>
        del1.Target == null == (del2.Target == null)
        && del1.Method.Name == del2.Method.Name
        && del1.Method.DeclaringType == del2.Method.DeclaringType;
}
