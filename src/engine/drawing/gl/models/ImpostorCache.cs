using Silk.NET.OpenGL;

namespace Awning;

/// <summary>
/// Finds the picture that shows a model as it stands, or has it drawn. A resting model costs no triangles: it is drawn once
/// and shown as a picture, wherever it goes. One that turns gets a new picture in each frame.
/// </summary>
sealed class ImpostorCache(GL gl, GlReserve reserve, ImpostorPainter painter) : IDisposable
{
    /// <summary>
    /// Pixels that a picture may be off at the far ends of a model. Large ones have to fit what stands in them.
    /// </summary>
    const float SmallError = 2.5f, LargeError = 0.6f, TurningError = 0.6f;

    /// <summary>
    /// What flies may be off by this part of the way it makes in a frame, and at most by this part of its size: nobody sees that,
    /// and a flying model would else be drawn in every frame.
    /// </summary>
    const float Blur = 0.5f, MostBlur = 0.03f;

    /// <summary>Part of the screen's width from which on a model is large.</summary>
    const float Large = 0.25f;

    /// <summary>How much larger than now a large model is drawn at most while it grows.</summary>
    const float LargeAhead = 1.2f;

    /// <summary>Frames after a change of the window's size until models are drawn for the new one.</summary>
    public const int ResizeFrames = 12;

    /// <summary>
    /// Frames between two looks for what is gone, after which a picture is old that nobody has seen, and after which it isn't worth an
    /// atlas more.
    /// </summary>
    const int Tidying = 60, Old = 600, Forgotten = 1800;

    /// <summary>
    /// So many models that rest, and as many that turn, are drawn anew in one frame when there is a picture that nearly fits. After a ride
    /// of the camera, or when rows of racks start to move, that would be all at once.
    /// </summary>
    const int MostAnew = 4;

    /// <summary>
    /// So many triangles of models that have just appeared are drawn in one frame while a player watches. A new level has more: the rest
    /// of it comes with the next frames.
    /// </summary>
    const int MostAppearing = 10_000;

    readonly Dictionary<ModelLook, List<Impostor>> looks = [];
    readonly List<ImpostorAtlas> atlases = [];

    long frame, resizedIn = -ResizeFrames;
    int turning, resting, appearing;
    bool isAnyBlurred, isNextOrdered;
    Vector2 screen;

    public int Atlases => atlases.Count;

    /// <summary>Some are still missing, or show how they looked on their way or before the window changed: another frame has to follow.</summary>
    public bool IsBehind => isAnyBlurred || IsResizing;

    /// <summary>While the window is being resized, pictures are shown larger or smaller instead of being drawn anew.</summary>
    bool IsResizing => frame - resizedIn < ResizeFrames;

    // A whole level fits into one atlas: on a small window that is a small one.
    int AtlasSize => screen.X > 640 ? 2048 : 1024;

    /// <summary>Larger models are drawn smaller and shown larger.</summary>
    public int Largest => AtlasSize / 2;

    /// <summary>The first one, before there is a model for it.</summary>
    public void MakeAtlas()
    {
        if (atlases.Count == 0) AddAtlas();
    }

    void AddAtlas()
    {
        isNextOrdered = false;
        atlases.Add(new ImpostorAtlas(gl, reserve, AtlasSize));
        // Who needs a second one may need a third before it could be made.
        if (atlases.Count > 1 && reserve.WorksAhead) OrderAtlas();
    }

    /// <summary>It will be needed within the next frames, if at all.</summary>
    public void OrderAtlas()
    {
        isNextOrdered = true;
        reserve.OrderSpare(new TargetMemory(AtlasSize, AtlasSize));
    }

    /// <summary>
    /// In an atlas, or the next one is ready. What can wait for that does: made in between, an atlas takes longer than a frame has.
    /// </summary>
    bool HasRoom => atlases.Count == 0 || atlases.Exists(static a => a.IsRoomy) || reserve.Has(new TargetMemory(AtlasSize, AtlasSize));

    public void BeginFrame(Vector2 screenSize)
    {
        frame++;
        (turning, resting, appearing, isAnyBlurred) = (0, 0, 0, false);
        if (screen != screenSize && screen != default) resizedIn = frame;
        screen = screenSize;
        if (frame == resizedIn + ResizeFrames) StartOver();
        if (frame % Tidying == 0) Forget();
    }

    void StartOver()
    {
        GiveUp(0);
        foreach (var atlas in atlases) atlas.Dispose();
        atlases.Clear();
    }

    /// <summary>The picture, and the change that brings it where the model stands. None yet for one that appears among many others.</summary>
    public Impostor? Get(in ModelLook look, in Pose pose, in Matrix4x4 view, ModelMemory? memory, out Matrix3x2 change)
    {
        if (memory != null)
        {
            // Models are used again: one that was away hasn't turned, it appears.
            memory.IsKnown &= memory.SeenIn >= frame - 1;
            memory.SeenIn = frame;
        }
        var turns = memory is { IsKnown: true } && memory.Pose.Turned(pose) && !IsResizing;
        var reach = Vector3.Max(Vector3.Abs(look.Mesh.Min), Vector3.Abs(look.Mesh.Max));
        if (!looks.TryGetValue(look, out var known)) looks[look] = known = [];
        var picture = Find(known, pose, reach, turns, memory);
        if (picture == null && (turns ? ++turning > MostAnew : ++resting > MostAnew || !HasRoom))
        {
            picture = Find(known, pose, reach, turns, memory, waits: true) ?? (turns ? null : Before(memory));
            isAnyBlurred |= picture != null;
        }
        if (picture == null && memory is { IsKnown: false } && reserve.WorksAhead)
        {
            if (appearing > MostAppearing || !HasRoom)
            {
                (change, isAnyBlurred) = (default, true);
                return null;
            }
            appearing += look.Mesh.Triangles.Length / 3;
            if (atlases is [.., { IsFilling: true }] && !IsResizing && !isNextOrdered) OrderAtlas();
        }
        picture ??= Draw(look, known, pose, view, turns, memory);
        picture.LastUsed = frame;
        if (memory != null) memory.Shown = picture;
        change = picture.Pose.To(pose, reach).Change;
        if (!turns && memory?.Own != null)
        {
            // It came to rest: others may use its picture too.
            memory.Own.Owner = null;
            memory.Own = null;
        }
        return picture;
    }

    /// <summary>
    /// What wears another cloth now shows the old one a little longer, when all racks do so at once. Not what turns: those before it would
    /// need new pictures in each frame, and it would never get its own.
    /// </summary>
    Impostor? Before(ModelMemory? memory) =>
        reserve.WorksAhead && memory is { IsKnown: true, Shown: { IsLost: false } shown } && (shown.Owner ?? memory) == memory ? shown : null;

    /// <param name="known">Pictures of this look.</param>
    /// <param name="pose">How the model stands.</param>
    /// <param name="reach">How far it reaches from its origin.</param>
    /// <param name="turns">It moves so that its look changes.</param>
    /// <param name="memory">What is kept of it.</param>
    /// <param name="waits">It will be drawn in a later frame, and until then shows what was good enough on its way.</param>
    Impostor? Find(List<Impostor> known, in Pose pose, Vector3 reach, bool turns, ModelMemory? memory, bool waits = false)
    {
        Impostor? best = null;
        var least = IsResizing ? float.MaxValue : MostError(pose, reach, turns, memory, waits);
        for (var i = known.Count - 1; i >= 0; i--)
        {
            var picture = known[i];
            if (picture.IsLost)
            {
                known.RemoveAt(i);
                continue;
            }
            if (picture.Owner != null && picture.Owner != memory) continue;
            var (change, error) = picture.Pose.To(pose, reach);
            if (error < least && (IsResizing || IsSharp(change, turns || waits))) (best, least) = (picture, error);
        }
        return best;
    }

    float MostError(in Pose pose, Vector3 reach, bool turns, ModelMemory? memory, bool waits)
    {
        var size = pose.Offset(reach);
        if (waits) return TurningError + MostBlur * size.Length();
        if (turns) return TurningError + MathF.Min(Blur * Way(pose, memory), MostBlur * size.Length());
        return IsLarge(pose, reach) ? LargeError : SmallError;
    }

    /// <summary>Pixels that it went since the last frame.</summary>
    static float Way(in Pose pose, ModelMemory? memory) =>
        memory is { IsKnown: true } ? Vector2.Distance(pose.Origin, memory.Pose.Origin) : 0;

    /// <summary>Neither stretched, nor, at rest, shrunk, nor turned so far that its light comes from a wrong side.</summary>
    static bool IsSharp(in Matrix3x2 change, bool turns)
    {
        var size = MathF.Sqrt(MathF.Abs(change.M11 * change.M22 - change.M12 * change.M21));
        var (smallest, largest) = turns ? (0, 1.15f) : (0.97f, 1.03f);
        if (size < smallest || size > largest) return false;
        return change.M11 + change.M22 > 0 && MathF.Abs(change.M12 - change.M21) < 0.7f * (change.M11 + change.M22);
    }

    Impostor Draw(
        in ModelLook look, List<Impostor> known, in Pose pose, in Matrix4x4 view, bool turns, ModelMemory? memory)
    {
        var reach = Vector3.Max(Vector3.Abs(look.Mesh.Min), Vector3.Abs(look.Mesh.Max));
        var drawn = pose.Scaled(Ahead(pose, reach, turns, memory));
        var frame = ModelFrame.Around(look.Mesh, drawn, look.Stands, look.Finish.Outline.A > 0);
        var size = Math.Max(frame.FullWidth, frame.FullHeight);
        if (size > Largest)
        {
            drawn = drawn.Scaled((float)Largest / size * 0.99f);
            frame = ModelFrame.Around(look.Mesh, drawn, look.Stands, look.Finish.Outline.A > 0);
        }
        var picture = memory?.Own;
        if (picture != null && !known.Contains(picture))
        {
            // It shows another look, gray or without outline. Painted over, it would be missed in this one in every frame.
            picture.Owner = null;
            picture = null;
        }
        if (picture == null || picture.IsLost || picture.Place.Width < frame.FullWidth || picture.Place.Height < frame.FullHeight)
        {
            // It has outgrown its place.
            if (picture?.LastUsed < this.frame) known.RemoveAll(p => p == picture && p.GiveUp());
            picture = Room(frame.FullWidth, frame.FullHeight, turns);
            known.Add(picture);
        }
        (picture.Frame, picture.Pose) = (frame, drawn);
        if (turns) (picture.Owner, memory!.Own) = (memory, picture);
        painter.Paint(look, picture, view);
        return picture;
    }

    /// <summary>
    /// How much larger than now a model is drawn. One that grows in needs a new picture only now and then; in the scene
    /// nearly everything grows to its natural size.
    /// </summary>
    float Ahead(in Pose pose, Vector3 reach, bool turns, ModelMemory? memory)
    {
        if (memory == null || memory.IsKnown && !turns) return 1;
        var (most, natural) = (IsLarge(pose, reach) ? LargeAhead : float.MaxValue, pose.Size);
        if (natural is > 0.001f and < 1f) return MathF.Min(most, 1 / natural);
        // What is much larger all at once stands in another level now.
        return turns && (natural / memory.Pose.Size) is > 1.002f and < 1.3f ? MathF.Min(most, 1.6f) : 1;
    }

    bool IsLarge(in Pose pose, Vector3 reach) => pose.Offset(reach).X > screen.X * Large / 2;

    Impostor Room(int width, int height, bool turns)
    {
        if (turns)
        {
            // It needs more room in its next pictures. A small one may lie down; for racks that would be half an atlas.
            if (Math.Max(width, height) < screen.X * Large) width = height = Math.Max(width, height);
            (width, height) = (Math.Min(Largest, width * 5 / 4), Math.Min(Largest, height * 5 / 4));
        }
        if (Place(width, height) is { } free) return free;
        // What was not seen for the longest time makes room. What the last frame showed this one shows, too.
        for (var unseen = Old; unseen > 1; unseen /= 4)
            if (GiveUp(unseen) && Place(width, height) is { } found) return found;
        AddAtlas();
        return Place(width, height)!;
    }

    Impostor? Place(int width, int height)
    {
        foreach (var atlas in atlases)
            if (atlas.TryAdd(width, height, out var place)) return new Impostor(atlas, place);
        return null;
    }

    /// <summary>The pictures that were not seen for so many frames: of all, or of one atlas.</summary>
    /// <returns>Whether there were any.</returns>
    bool GiveUp(int frames, ImpostorAtlas? only = null)
    {
        var given = 0;
        foreach (var pictures in looks.Values)
            given += pictures.RemoveAll(p => frame - p.LastUsed >= frames && (only == null || p.Atlas == only) && p.GiveUp());
        return given > 0;
    }

    /// <summary>Lets go of models that were unloaded or changed, and of the last atlas if only a crowded moment needed it.</summary>
    void Forget()
    {
        foreach (var (look, pictures) in looks)
        {
            if (look.Mesh.IsDestroyed || look.Mesh.Version != look.Version) pictures.RemoveAll(static p => p.GiveUp());
            if (pictures.Count == 0) looks.Remove(look);
        }
        isNextOrdered = false;
        if (atlases.Count < 2) return;
        GiveUp(Forgotten);
        Empty(atlases[^1]);
    }

    /// <summary>What is in use there moves to the others, one at a time, so that no frame feels it.</summary>
    void Empty(ImpostorAtlas last)
    {
        GiveUp(Old, last);
        if (last.IsEmpty)
        {
            last.Dispose();
            atlases.Remove(last);
            return;
        }
        if (!atlases.Exists(a => a != last && a.IsRoomy)) return;
        foreach (var pictures in looks.Values)
            if (pictures.Find(p => p.Atlas == last) is { } moved && moved.GiveUp() && pictures.Remove(moved)) return;
    }

    public void Dispose()
    {
        foreach (var atlas in atlases) atlas.Dispose();
    }
}
