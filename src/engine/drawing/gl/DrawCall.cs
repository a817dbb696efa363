namespace Awning;

/// <summary>A draw call: the triangles of a command, or quads with the picture of a model.</summary>
/// <param name="Mark">Stays the same as long as it looks the same.</param>
/// <param name="Place">Pixels of the game's area that it covers.</param>
/// <param name="FirstPart">Of its parts among those of the whole picture.</param>
/// <param name="IsUntinted">All of it is seen in its own colors.</param>
readonly record struct DrawCall(
    int Command, ImpostorQuads.Run Models, ulong Mark, Box Place, int FirstPart, int PartCount, bool IsUntinted = false);

/// <summary>A small part of a picture, mostly a single quad.</summary>
readonly record struct DrawnPart(ulong Mark, Box Place);
