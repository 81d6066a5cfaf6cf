/*
 * Keeps overlays in a list of their own, so they take no part in the window stack. The keys are
 * handed over again only when a cover that takes focus comes or goes.
 */
namespace Common;

public sealed partial class ViewManager
{
    /// <summary>Opens an overlay outside the stack; one that is open already is returned as it is.</summary>
    public WindowBase? OpenCover(string id, object? parameter = null, bool alwaysMatchWidth = false)
    {
        // An open cover doesn't get OnOpen again, so the new parameter is dropped.
        if (covers.Find(c => c.WindowId == id) is { } open) return open;
        if (Instantiate(id, alwaysMatchWidth ? MatchWCoverRoot : CoverRoot) is not { } cover) return null;
        cover.WindowId = id;
        covers.Add(cover);
        cover.OnOpen(parameter);
        if (cover.TakesFocusAsCover) FollowTop();
        return cover;
    }

    public bool CloseCover(string id)
    {
        if (covers.Find(c => c.WindowId == id) is not { } cover) return false;
        // Must precede FollowTop, which would otherwise still find this cover and give it the
        // keys.
        covers.Remove(cover);
        if (cover.TakesFocusAsCover) FollowTop();
        cover.OnClose();
        cover.Root.SetActive(false);
        cover.Root.Destroy();
        return true;
    }
}
