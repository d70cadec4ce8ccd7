#include "base/files/TemporaryFolder.h"

#include <gtest/gtest.h>

TEST(TemporaryFolderTest, VanishesWithItsObjectAndNamesThePlaceWhereItCannotBe)
{
    std::filesystem::path path;
    {
        const TemporaryFolder folder;
        path = folder.Path();
        EXPECT_TRUE(std::filesystem::is_empty(path));
        EXPECT_THROW(TemporaryFolder(path / "missing"), std::runtime_error);
    }
    EXPECT_FALSE(std::filesystem::exists(path));
}
