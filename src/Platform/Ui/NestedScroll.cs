namespace Platform;

/// <summary>A scroll view that leaves gestures across its own direction to the nested scroll view around it.</summary>
public class NestedScroll : ScrollView;
