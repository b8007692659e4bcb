/*
 * Uploads a mesh's vertices, and its corner list if it has one, into graphics buffers and draws
 * them once or at many places. Of creates the copy on first use and keeps it in mesh.Copy. Both
 * Draw methods go through Bind, which selects the vertex array and uploads tints whose version has
 * changed. Dispose frees what was loaded.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using Mesh = Vardholm.Engine.Mesh;

namespace Vardholm.Desktop;

/// <summary>A mesh on the graphics side.</summary>
sealed unsafe class MeshCopy : IDisposable
{
    const uint PlaceSlot = 4; // and the three after it: the columns of a matrix
    const int Byte = 0x1400,
        FloatVector4 = 3;
    readonly Mesh mesh;
    readonly uint array,
        points,
        triangles;
    uint tint;
    int tintVersion;

    public MeshCopy(Mesh mesh)
    {
        this.mesh = mesh;
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (byte* data = mesh.Vertices)
            points = Rlgl.LoadVertexBuffer(data, mesh.Vertices.Length, false);
        int at = 0;
        // The parts lie one after the other within a vertex, so each begins where the sizes before
        // it end.
        foreach (var part in mesh.Layout)
        {
            Attach((uint)part.Slot, part.Form, mesh.Stride, at);
            at += part.Size;
        }
        // Corners are 16-bit, hence two bytes each. Without them triangles stays 0, which Draw and
        // Dispose take as having no such buffer.
        if (mesh.Triangles is { } corners)
            fixed (ushort* data = corners)
                triangles = Rlgl.LoadVertexBufferElement(data, corners.Length * 2, false);
    }

    public static MeshCopy Of(Mesh mesh) => (MeshCopy)(mesh.Copy ??= new MeshCopy(mesh));

    public void Draw(int from, int count)
    {
        Bind();
        if (triangles == 0)
            Rlgl.DrawVertexArray(from, count);
        else
            Rlgl.DrawVertexArrayElements(from, count, null);
    }

    public void Draw(ReadOnlySpan<Matrix4x4> places)
    {
        Bind();
        if (places.Length == 1)
        {
            // One value for all vertices needs no buffer.
            var place = places[0];
            for (int column = 0; column < 4; column++)
                Rlgl.SetVertexAttributeDefault((int)PlaceSlot + column, (float*)&place + column * 4, FloatVector4, 4);
            Draw(0, mesh.Corners);
            return;
        }
        uint buffer;
        fixed (Matrix4x4* data = places)
            buffer = Rlgl.LoadVertexBuffer(data, places.Length * sizeof(Matrix4x4), true);
        // Each column takes 16 bytes, at 0, 16, 32 and 48 of a 64-byte matrix. The divisor of 1
        // moves on per instance, not per vertex.
        for (uint column = 0; column < 4; column++)
        {
            Rlgl.SetVertexAttribute(PlaceSlot + column, 4, Rlgl.FLOAT, false, sizeof(Matrix4x4), (int)column * 16);
            Rlgl.EnableVertexAttribute(PlaceSlot + column);
            Rlgl.SetVertexAttributeDivisor(PlaceSlot + column, 1);
        }
        if (triangles == 0)
            Rlgl.DrawVertexArrayInstanced(0, mesh.Corners, places.Length);
        else
            Rlgl.DrawVertexArrayElementsInstanced(0, mesh.Corners, null, places.Length);
        // The vertex array remembers enabled slots. Left on, they would still refer to the freed
        // buffer, and a later draw at one place would ignore its default values.
        for (uint column = 0; column < 4; column++)
            Rlgl.DisableVertexAttribute(PlaceSlot + column);
        Rlgl.UnloadVertexBuffer(buffer);
    }

    void Bind()
    {
        Rlgl.EnableVertexArray(array);
        if (mesh.Tint is not { } colors || tintVersion == mesh.TintVersion)
            return;
        tintVersion = mesh.TintVersion;
        // Later uploads reuse the first buffer, so the number of colours must not grow.
        fixed (Rgba* data = colors)
            if (tint != 0)
                Rlgl.UpdateVertexBuffer(tint, data, colors.Length * 4, 0);
            else
            {
                tint = Rlgl.LoadVertexBuffer(data, colors.Length * 4, true);
                // The vertex array is bound here and remembers the attachment, so once is enough.
                Attach((uint)VertexSlot.Tint, VertexForm.Unit4, 4, 0);
            }
    }

    static void Attach(uint slot, VertexForm form, int stride, int at)
    {
        var (count, type) = form switch
        {
            VertexForm.Float3 => (3, Rlgl.FLOAT),
            VertexForm.Unit4 => (4, Rlgl.UNSIGNED_BYTE),
            _ => (4, Byte),
        };
        // Byte forms are normalised: 255 in a Unit4 reaches the shader as 1.
        Rlgl.SetVertexAttribute(slot, count, type, type != Rlgl.FLOAT, stride, at);
        Rlgl.EnableVertexAttribute(slot);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(points);
        if (triangles != 0)
            Rlgl.UnloadVertexBuffer(triangles);
        if (tint != 0)
            Rlgl.UnloadVertexBuffer(tint);
    }
}
