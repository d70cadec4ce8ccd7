#include "bi/BiFixture.h"
#include "bi/files/StringsBucketsStreamFileProviderBackuped.h"

namespace
{
class TextFileStorageTest : public BiFixture
{
protected:
    void Add(const Texts& lines)
    {
        for (const std::string& line : lines)
            EXPECT_TRUE(File.StreamAddLineAndSave(line));
    }

    Bi::TextFileStorage File{Io, PathOf("a/main"), PathOf("b/temp"), PathOf("c/backup"), Logger};
};

class BucketFilesTest : public BiFixture
{
protected:
    // Everything that can be read now.
    Texts ReadAll()
    {
        Texts lines;
        for (int read = 0; read < 10; ++read)
            for (const std::string& line : Buckets.StreamRead(100'000).Read)
                lines.push_back(line);
        return lines;
    }

    Bi::StringsBucketsStreamFileProviderBackuped Buckets{Io, PathOf("main"), PathOf("temp"), PathOf("backup"), Logger};
};
}

TEST_F(TextFileStorageTest, EachChangeKeepsWhatWasBeforeAsItsBackup)
{
    Add({"one", "two", "", "three", "two"});
    EXPECT_EQ(FileText("a/main"), "one\ntwo\n\nthree\ntwo\n");
    EXPECT_EQ(File.StreamReadAllLinesBackup(), (Texts{"one", "two", "", "three"}));
    File.StreamDeleteLine("two");
    EXPECT_EQ(FileText("a/main"), "one\nthree\n");
    EXPECT_EQ(File.StreamDeleteLines(1), Bi::LinesDeletion::LinesLeft);
    File.StreamDeleteAllLines();
    EXPECT_EQ(FileText("a/main"), "");
    EXPECT_EQ(FileText("c/backup"), "one\nthree\n");

    PutFile("a/main", "\xEF\xBB\xBFwindows\r\ncut off");
    Add({"new"});
    EXPECT_EQ(File.StreamReadAllLines(), (Texts{"windows", "cut off", "new"}));
    EXPECT_EQ(File.StreamDeleteLines(9), Bi::LinesDeletion::FileEmpty);
}

TEST_F(TextFileStorageTest, AReadEndsWithTheLineThatPassesItsBudget)
{
    EXPECT_EQ(Bi::GetSizeInBytes("aя😀"), 8);
    Add({"яя", "bb", "cc"});
    EXPECT_EQ(File.StreamReadLines(0, 0).Read, Texts{"яя"});
    EXPECT_EQ(File.StreamReadLines(0, 4).Read, (Texts{"яя", "bb"}));
    EXPECT_FALSE(File.StreamReadLines(0, 4).IsAllDataRead);
    EXPECT_TRUE(File.StreamReadLines(1, 4).IsAllDataRead);
    EXPECT_TRUE(File.StreamReadLines(7, 4).IsAllDataRead);
}

TEST_F(TextFileStorageTest, AChangeThatFailsSaysSoOnceAndLeavesTheFileAlone)
{
    Add({"one"});
    for (const char* step : {"copy", "append", "backup", "replace"})
    {
        Errors.clear();
        FailSteps({step, "write"});
        EXPECT_FALSE(File.StreamAddLineAndSave("two")) << step;
        EXPECT_FALSE(File.StreamAddLineAndSave("two"));
        EXPECT_EQ(Errors.size(), 1u);
        EXPECT_EQ(File.StreamDeleteLines(1), Bi::LinesDeletion::Failed);
        EXPECT_FALSE(File.StreamReplaceAllLines("other"));
        EXPECT_EQ(FileText("a/main"), "one\n");
    }
    EXPECT_EQ(Io.Diagnostics().GetSuppressedCount("replace:" + PathOf("a/main").string()), 1);
}

TEST_F(TextFileStorageTest, LinesWaitInMemoryUntilTheDiskIsBack)
{
    Add({"old"});
    FailSteps({"create"});
    for (int line = 0; line <= Bi::TextFileStorage::MaxMemoryLines + 1; ++line)
        Add({std::to_string(line)});
    EXPECT_EQ(File.MemoryLinesCount(), 2000);
    EXPECT_EQ(File.StreamReadAllLinesBackup().size(), 1999u);
    EXPECT_EQ(CountLogged("Disk cache unavailable"), 1);
    EXPECT_EQ(CountLogged("In-memory fallback reached 2000 lines"), 1);
    File.StreamDeleteLines(1999);

    FailSteps({});
    Time.BeginFrame(4.9);
    Add({"early"});
    EXPECT_EQ(File.StreamReadAllLines(), (Texts{"2001", "early"}));
    Time.BeginFrame(0.2);
    Add({"late"});
    EXPECT_EQ(FileText("a/main"), "old\n2001\nearly\nlate\n");
    EXPECT_EQ(CountLogged("Disk cache restored, 2 line(s)"), 1);
}

TEST_F(BucketFilesTest, BucketsAreFoundFilledEmptiedAndNumberedAnew)
{
    PutFile("main/3", "a\n");
    PutFile("main/5", "b\n");
    PutFile("main/notes.txt", "c\n");
    Buckets.Initialize();
    EXPECT_EQ(FileText("main/notes.txt"), "(missing)");
    EXPECT_EQ(ReadAll(), (Texts{"a", "b"}));

    // The newest bucket takes new lines even after it was read to its end.
    EXPECT_EQ(Buckets.StreamSave("c", 2), 5);
    EXPECT_EQ(Buckets.StreamSave("d", 2), 6);
    EXPECT_EQ(ReadAll(), (Texts{"c", "d"}));

    Buckets.StreamDelete(3, 1);
    Buckets.StreamDelete(5, 2);
    EXPECT_EQ(FileText("backup/5"), "(missing)");
    Buckets.StreamDelete(6, 1);
    EXPECT_EQ(Buckets.RegisteredBucketsCount(), 1);
    EXPECT_EQ(Buckets.StreamSave("e", 2), 0);
    EXPECT_EQ(Buckets.DeleteOldestBucket(), 0);
    EXPECT_EQ(ReadAll(), Texts{"e"});
    EXPECT_EQ(ReadAll(), Texts());
}

TEST_F(BucketFilesTest, AFailedWriteTakesNoOtherLineWithIt)
{
    Buckets.Initialize();
    for (const char* line : {"a", "b", "c"})
        Buckets.StreamSave(line, 100);
    EXPECT_EQ(Buckets.StreamRead(0).Read, Texts{"a"});

    FailSteps({"replace"});
    EXPECT_EQ(Buckets.StreamSave("lost", 100), Bi::UnknownBucketId);
    Buckets.StreamDelete(0, 1);
    EXPECT_EQ(FileText("main/0"), "a\nb\nc\n");

    FailSteps({});
    EXPECT_EQ(Buckets.StreamRead(0).Read, Texts{"b"});
    Buckets.StreamDelete(0, 1);
    EXPECT_EQ(FileText("main/0"), "c\n");
}

TEST_F(BucketFilesTest, LinesOfADroppedBucketDeleteNothingInItsSuccessor)
{
    Buckets.Initialize();
    Buckets.StreamSave("a", 0);
    Buckets.StreamSave("b", 0);
    ReadAll();
    Buckets.DeleteOldestBucket();
    Buckets.DeleteOldestBucket();
    EXPECT_EQ(Buckets.StreamSave("c", 0), 0);
    EXPECT_EQ(ReadAll(), Texts{"c"});
    Buckets.StreamDelete(0, 1);
    EXPECT_EQ(FileText("main/0"), "c\n");
}

TEST_F(BucketFilesTest, AnUnreadableBucketGivesWayToItsBackupOrIsDropped)
{
    PutFile("main/1", "a\n");
    PutFile("main/2", "b\nc\n");
    PutFile("backup/2", "b\n");
    PutFile("main/3", "d\n");
    Buckets.Initialize();
    Io.StepGate = [&](std::string_view step, const Bi::Path& path)
    { return step != "read" || (path != PathOf("main/1") && path != PathOf("main/2")); };
    EXPECT_EQ(ReadAll(), (Texts{"b", "d"}));
    EXPECT_FALSE(Buckets.IsBucketRegistered(1));
}

TEST_F(BucketFilesTest, WithoutADiskTheNewestLinesLeaveFromMemory)
{
    PutFile("main", "a file in the place of the folder");
    Buckets.Initialize();
    Buckets.StreamSave("read", 10);
    EXPECT_EQ(ReadAll(), Texts{"read"});
    for (int line = 0; line < 2005; ++line)
        Buckets.StreamSave(std::to_string(line), 10);
    Buckets.StreamDelete(0, 1);
    const Texts lines = ReadAll();
    ASSERT_EQ(lines.size(), 2000u);
    EXPECT_EQ(lines.front(), "5");

    Buckets.StreamDelete(0, 1999);
    std::filesystem::remove(PathOf("main"));
    Time.BeginFrame(6);
    Buckets.StreamSave("new", 10);
    EXPECT_EQ(FileText("main/0"), "2004\nnew\n");
    EXPECT_EQ(ReadAll(), Texts{"new"});
}
