namespace Platform;

/// <summary>What all pointer events share, so that <see cref="Pointer.Forward{T}"/> can pass any of them on.</summary>
public interface IPointerHandler<T> where T : class, IPointerHandler<T>
{
    internal static abstract void Call(T handler, Pointer p);
}
