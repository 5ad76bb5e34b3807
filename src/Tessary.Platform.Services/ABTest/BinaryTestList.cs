/*
 * Writes a list of tests record by record and reads it back through NrbfDecoder. The stream holds
 * a header, the library, an array of references, the tests themselves and an end mark. Records
 * point to each other by id, so Encode fixes the ids of the array, library and tests beforehand
 * and numbers the texts as it meets them. Decode accepts only the array, class, library and member
 * names that Encode writes.
 */
using System.Formats.Nrbf;
using System.Runtime.Serialization;

namespace Tessary.Platform.ABTest;

/// <summary>The stored form of a list of tests: MS-NRBF in Base64. The runtime only reads that format, and creates no type in doing so.</summary>
static class BinaryTestList
{
    const string ClassName = "Tessary.Platform.ABTestTest", LibraryName = "Tessary.Platform.API";
    const int ArrayId = 1, LibraryId = 2, FirstTestId = 3;

    // The format's numbers for the kind of a member, and for which primitive it is.
    const byte Primitive = 0, Text = 1, Class = 4, Boolean = 1, Int32 = 8;

    /// <summary>
    /// The order is part of the stored form. The writes in Encode and the kinds in DescribeClass
    /// must follow it, and ReadTest refuses a list whose names or order differ.
    /// </summary>
    static readonly string[] Members = ["name", "group", "version", "state", "isKohrtExperiment"];

    public static string Encode(IReadOnlyList<ABTestTest> tests)
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        // Texts are numbered after the last test. With two tests, these have ids 3 and 4, and the
        // first text gets 5.
        int nextTextId = FirstTestId + tests.Count;

        Begin(SerializationRecordType.SerializedStreamHeader, ArrayId, -1, 1, 0);   // no headers, version 1.0
        Begin(SerializationRecordType.BinaryLibrary, LibraryId);
        writer.Write($"{LibraryName}, Version=0.0.0.0, Culture=neutral, PublicKeyToken=null");
        WriteArray();
        foreach ((int index, ABTestTest test) in tests.Index())
        {
            // The first test carries the class description. Later ones only name its id, 3, and go
            // straight on to their values. An empty list has no description at all.
            if (index == 0)
                DescribeClass();
            else
                Begin(SerializationRecordType.ClassWithId, FirstTestId + index, FirstTestId);
            WriteText(test.Name);
            WriteText(test.Group);
            writer.Write(test.Version);
            WriteText(test.State);
            writer.Write(test.IsKohrtExperiment);
        }
        Begin(SerializationRecordType.MessageEnd);
        return Convert.ToBase64String(bytes.ToArray());

        void Begin(SerializationRecordType record, params ReadOnlySpan<int> numbers)
        {
            writer.Write((byte)record);
            foreach (int number in numbers)
                writer.Write(number);
        }

        void WriteArray()
        {
            Begin(SerializationRecordType.BinaryArray, ArrayId);
            writer.Write((byte)0);   // a plain array
            writer.Write(1);         // of one dimension
            writer.Write(tests.Count);
            writer.Write(Class);
            writer.Write(ClassName);
            writer.Write(LibraryId);
            // The references come before the tests they point to, so the ids here must match those
            // given out in the loop of Encode.
            for (int index = 0; index < tests.Count; index++)
                Begin(SerializationRecordType.MemberReference, FirstTestId + index);
        }

        void DescribeClass()
        {
            Begin(SerializationRecordType.ClassWithMembersAndTypes, FirstTestId);
            writer.Write(ClassName);
            writer.Write(Members.Length);
            Array.ForEach(Members, writer.Write);
            // First one kind for each of the five members, then the exact type of the two
            // primitive ones: Int32 for version, Boolean for isKohrtExperiment.
            writer.Write([Text, Text, Primitive, Text, Primitive, Int32, Boolean]);
            writer.Write(LibraryId);
        }

        void WriteText(string? text)
        {
            // A null is a record of its own and uses up no id, so it comes back as null and not as
            // an empty text.
            if (text is null)
            {
                Begin(SerializationRecordType.ObjectNull);
                return;
            }
            Begin(SerializationRecordType.BinaryObjectString, nextTextId++);
            writer.Write(text);
        }
    }

    /// <summary>An empty text is an empty list. Anything but this one shape throws.</summary>
    public static ABTestTest[] Decode(string stored)
    {
        if (stored == "")
            return [];
        // Bad Base64 throws a FormatException, not a SerializationException. The length check
        // below can't refuse a list written here, since each test's reference alone takes five
        // bytes.
        byte[] bytes = Convert.FromBase64String(stored);

        // A few bytes can claim an array of billions of nulls.
        return NrbfDecoder.Decode(new MemoryStream(bytes)) is SZArrayRecord<SerializationRecord> { TypeName.FullName: $"{ClassName}[]" } array
            && array.Length <= bytes.Length
                ? [.. array.GetArray(allowNulls: false).Select(ReadTest)]
                : throw new SerializationException("It is no list of tests.");
    }

    /// <summary>
    /// The library is compared by its simple name only, so its version doesn't matter.
    /// </summary>
    static ABTestTest ReadTest(SerializationRecord? record) =>
        record is ClassRecord { TypeName: { FullName: ClassName, AssemblyName.Name: LibraryName } } test && test.MemberNames.SequenceEqual(Members)
            ? new()
            {
                Name = test.GetString("name"),
                Group = test.GetString("group"),
                Version = test.GetInt32("version"),
                State = test.GetString("state"),
                IsKohrtExperiment = test.GetBoolean("isKohrtExperiment"),
            }
            : throw new SerializationException("The list holds something that is no test.");
}
