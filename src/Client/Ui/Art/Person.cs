namespace Vardholm.Client;

/// <summary>Who a portrait shows: a list of parts, equal to another with the same ones.</summary>
public sealed class Person(IReadOnlyList<AvatarCustoScriptable> parts) : IEquatable<Person>
{
    readonly string ids = string.Join(' ', parts.Select(part => part._id));

    public IReadOnlyList<AvatarCustoScriptable> Parts => parts;

    public static Person Of(params string[] ids) => new(AvatarEtendardCreator.GetCustoScriptable(ids));

    public static implicit operator Person(AvatarCustoScriptable[] parts) => new(parts);

    public bool Equals(Person? other) => other?.ids == ids;

    public override bool Equals(object? other) => Equals(other as Person);

    public override int GetHashCode() => ids.GetHashCode();
}
