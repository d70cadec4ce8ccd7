#include "base/files/FolderLock.h"
#include "base/files/TemporaryFolder.h"
#include "base/files/WholeFile.h"

#include <gmock/gmock.h>

TEST(FolderLockTest, OnlyOneHoldsAFolder)
{
    const TemporaryFolder top;
    const auto refuses = [](const std::filesystem::path& folder, const char* words)
    {
        EXPECT_THAT(
            [&] { FolderLock lock(folder); }, testing::ThrowsMessage<std::runtime_error>(testing::HasSubstr(words)));
    };
    {
        const FolderLock first(top.Path() / "new");
        refuses(top.Path() / "new", "already running");
    }
    EXPECT_NO_THROW(FolderLock(top.Path() / "new"));

    WriteWholeFile(top.Path() / "file", "text");
    refuses(top.Path() / "file", "it is not a folder");
    EXPECT_EQ(ReadWholeFile(top.Path() / "file"), "text");
}
