#include "engine/resources/Files.h"
#include "base/errors/Errors.h"
#include "base/files/TemporaryFolder.h"
#include "base/files/WholeFile.h"
#include "engine/resources/ZipArchive.h"
#include "ZipBuilder.h"

#include <gtest/gtest.h>

TEST(FilesTest, RefusesNamesThatLeaveTheFolder)
{
    for (const std::string name :
         {"", "/etc/passwd", "..", "../a", "a/../../b", "a/..", "C:/a", "a\\..\\b", "a\nb", "a\x7f"})
        EXPECT_FALSE(Files::IsSafeName(name)) << name;
    EXPECT_FALSE(Files::IsSafeName(std::string_view("a\0b", 3)));
    for (const std::string name : {"a", "a..b/c...", "Levels4/Common/en/meta.json", "a/", ".hidden", "Привіт"})
        EXPECT_TRUE(Files::IsSafeName(name)) << name;

    const TemporaryFolder folder;
    const Files files(folder.Path() / "player");
    WriteWholeFile(folder.Path() / "secret", "x");
    EXPECT_FALSE(files.Exists("../secret"));
    EXPECT_FALSE(files.Read("../secret"));
    EXPECT_THROW(files.Write("../secret", "y"), ArgumentError);
    files.Delete("../secret");
    EXPECT_EQ(ReadWholeFile(folder.Path() / "secret"), "x");
}

TEST(FilesTest, WritesReadsAndDeletes)
{
    const TemporaryFolder folder;
    const Files files(folder.Path() / "player");
    EXPECT_THROW(files.Write("cache/a.json", "1"), std::filesystem::filesystem_error);
    files.CreateFolder("cache/deep");
    files.Write("cache/a.json", "1");
    files.Write("cache/a.json", "22");
    EXPECT_EQ(files.Read("cache/a.json"), "22");
    files.Delete("cache");
    files.Delete("cache");
    EXPECT_FALSE(files.Exists("cache/a.json"));
}

// A damaged disk or a faulty copy can leave a file where a folder should be, or the other way round.
TEST(FilesTest, MakesRoomWhereFilesAndFoldersAreMixedUp)
{
    const TemporaryFolder folder;
    WriteWholeFile(folder.Path() / "player", "a file where the folder should be");
    const Files files(folder.Path() / "player");
    files.CreateFolder("cache/a.json/deep");
    files.Write("cache/a.json", "1");
    EXPECT_EQ(files.Read("cache/a.json"), "1");
    files.CreateFolder("cache/a.json/deep");
    EXPECT_TRUE(files.Exists("cache/a.json/deep"));
}

TEST(ZipArchiveTest, ReadsEntriesInTheirOrder)
{
    const TemporaryFolder folder;
    const auto path = folder.Path() / "a.zip";
    const std::string text(100'000, 'x');
    BuildZip(path, {{"Common/en/", ""}, {"Common/en/words.json", text}, {"a.json", "[]"}});
    const ZipArchive archive(path);
    ASSERT_EQ(archive.Entries().size(), 3u);
    EXPECT_EQ(archive.Entries()[0].FullName, "Common/en/");
    EXPECT_EQ(archive.Entries()[0].Name, "");
    EXPECT_EQ(archive.Entries()[1].Name, "words.json");
    EXPECT_EQ(archive.Read(1), text);
    EXPECT_EQ(archive.Read(2), "[]");

    std::string bytes = *ReadWholeFile(path);
    WriteWholeFile(path, bytes.substr(0, bytes.size() / 2));
    EXPECT_THROW(ZipArchive{path}, FormatError);
    EXPECT_THROW(ZipArchive(folder.Path() / "none.zip"), FormatError);

    const std::string large(33 << 20, 'x');
    BuildZip(path, {{"a", large}, {"b", large}});
    EXPECT_THROW(ZipArchive{path}, FormatError);
}
