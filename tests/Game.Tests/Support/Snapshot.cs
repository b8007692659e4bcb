/*
 * Flattens the state of a running game into a dictionary whose keys are paths and whose values are
 * text. Take starts from the scene's components and the game's static fields, and Note decides
 * what becomes of a value: it is dropped, written as text, unfolded as a collection, or put in the
 * queue. Look later takes a queued object apart field by field and hands its values back to Note,
 * until the queue is empty. The set of seen objects is shared by the whole walk, so cycles end.
 */
using System.Collections;
using System.Reflection;
using Vardholm.Client;
using Vardholm.Rules;

namespace Vardholm.Game;

/// <summary>What a running game knows, as plain text by where it stands: all that hangs below the hub and the scene's components.</summary>
static class Snapshot
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    /// <summary>
    /// A lord loads this class and the game in a context of his own, so this is his copy of the
    /// game and the statics read below are his too.
    /// </summary>
    static readonly Assembly game = typeof(GameManager).Assembly;

    public static Dictionary<string, string> Take(Scene scene)
    {
        var values = new Dictionary<string, string>();
        // Compared by reference, so two distinct objects that count as equal are both walked. An
        // object reached twice keeps the path on which it was met first.
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        var waiting = new Queue<(string Path, object Holder)>();
        var components = scene.Find("GameManager", true)!.Parent!.All<Component>(true).Where(c => c.GetType().Assembly == game);
        // A path begins with the bare type name, so a type with several components is left out:
        // their values would overwrite one another under the same keys.
        foreach (var alone in components.GroupBy(component => component.GetType()).Where(kind => kind.Count() == 1))
            Note(alone.Key.Name, alone.Single());
        // A static field of an open generic type has no value to read, so such types are passed
        // over.
        foreach (var type in game.GetTypes().Where(type => !type.ContainsGenericParameters && !type.Name.StartsWith('<')))
        foreach (var field in type.GetFields(Own).Where(field => field is { IsStatic: true, IsInitOnly: false, IsLiteral: false }))
            Note($"{type.Name}.{field.Name}", field.GetValue(null));
        while (waiting.TryDequeue(out var next))
            Look(next.Path, next.Holder);
        return values;

        void Look(string path, object holder)
        {
            // GetFields does not return the private fields of a base class, hence the climb with
            // DeclaredOnly. It ends at the first type from another assembly.
            for (var type = holder.GetType(); type?.Assembly == game; type = type.BaseType)
                foreach (var field in type.GetFields(Own).Where(field => !field.IsStatic))
                    Note($"{path}.{Name(field)}", field.GetValue(holder));
        }

        void Note(string path, object? value)
        {
            if (value is double or float or DateTime or TimeSpan or Node or Delegate or Task)
                return; // times and what grows with them; and how it looks follows from what it knows
            else if (value is null or string or Loc or ValueType and IConvertible)
                values[path] = $"{value}";
            else if (value is IDictionary all)
            {
                // The count leaves a trace of an empty dictionary, whereas an empty list leaves
                // none.
                values[path + ".Count"] = $"{all.Count}";
                foreach (DictionaryEntry entry in all)
                    Note($"{path}[{entry.Key}]", entry.Value);
            }
            else if (value is IEnumerable list && value.GetType().Assembly != game)
            {
                // Counts just the items without an _id: one with the id x followed by two without
                // give [x], [0] and [1]. Places in a set are sorted first, because a HashSet
                // promises no order.
                int count = 0;
                foreach (var item in value is HashSet<Loc> places ? places.OrderBy(place => (place.X, place.Y)) : list)
                    Note($"{path}[{Id(item) ?? $"{count++}"}]", item);
            }
            else if (value.GetType().Assembly == game && (value is ValueType || seen.Add(value)))
                waiting.Enqueue((path, value));
        }
    }

    /// <summary>What has a name of its own may stand anywhere in a list.</summary>
    static string? Id(object? item) => item?.GetType().GetField("_id")?.GetValue(item) as string;

    /// <summary>
    /// The field behind an auto-property holds the property's name in angle brackets, and the range
    /// cuts out what stands between them.
    /// </summary>
    static string Name(FieldInfo field) => field.Name.StartsWith('<') ? field.Name[1..field.Name.IndexOf('>')] : field.Name;
}
