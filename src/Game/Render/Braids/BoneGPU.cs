using System.Runtime.InteropServices;

namespace HV;

/// <summary>A bone of a braid, laid out as the kernels read it.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct BoneGPU
{
    public Matrix4x4 bindpose;

    /// <summary>Its rest against its parent.</summary>
    public Matrix4x4 initTransform, initTransformInverse;

    public Vector3 tailPosition;

    /// <summary>-1 for a fixed bone.</summary>
    public float length;

    public Vector3 prevTailPosition;
    public int _parentIdx;
    public Vector3 velocity;
    public uint matrixIdx_braidIdx;

    public int parentIdx { readonly get => _parentIdx; set => _parentIdx = value; }
    public int braidIdx { readonly get => Halves.Low(matrixIdx_braidIdx); set => matrixIdx_braidIdx = Halves.Join(value, matrixIdx); }

    /// <summary>0xFFFF for a bone that moves no vertex.</summary>
    public int matrixIdx { readonly get => Halves.High(matrixIdx_braidIdx); set => matrixIdx_braidIdx = Halves.Join(braidIdx, value); }
}
