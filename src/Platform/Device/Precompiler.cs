using System.Reflection;
using System.Runtime.CompilerServices;

namespace Platform;

/// <summary>The runtime compiles a method at its first call, which halts that frame. This compiles them beforehand on a spare core, and runs none.</summary>
public static class Precompiler
{
    private const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    public static Thread Begin(params Assembly[] assemblies)
    {
        var thread = new Thread(() => Compile(assemblies)) { Name = "Precompiler", IsBackground = true, Priority = ThreadPriority.Lowest };
        thread.Start();
        return thread;
    }

    private static void Compile(Assembly[] assemblies)
    {
        try
        {
            Type[] types = [.. assemblies.SelectMany(static assembly => assembly.GetTypes())];
            foreach (var type in types)
                foreach (var method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)))
                    if (HasCode(method)) RuntimeHelpers.PrepareMethod(method.MethodHandle);
            foreach (var type in types.Where(IsMadeByTemplates))
            {
                ComponentType.Of(type);
                CopyPlan.Of(type);
            }
        }
        catch (Exception e)
        {
            // the rest is compiled when it is called
            Log.Warn($"Compiling ahead has stopped: {e.Message}");
        }
    }

    private static bool IsMadeByTemplates(Type type) =>
        type is { IsAbstract: false, ContainsGenericParameters: false } && type.IsSubclassOf(typeof(Component)) && type.GetConstructor([]) != null;

    // calls into native libraries have no body: preparing them would load libraries that this system may lack
    private static bool HasCode(MethodBase method) => !method.ContainsGenericParameters && method.GetMethodBody() != null;
}
