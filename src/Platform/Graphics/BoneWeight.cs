namespace Platform;

/// <summary>Up to four bones that move a vertex; the weights sum to one.</summary>
public record struct BoneWeight(byte Bone0, byte Bone1, byte Bone2, byte Bone3, float Weight0, float Weight1, float Weight2, float Weight3);
