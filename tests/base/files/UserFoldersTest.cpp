#include "base/files/UserFolders.h"
#include "base/files/TemporaryFolder.h"

#include <gtest/gtest.h>

TEST(UserFoldersTest, OnlyFoldersThatCanBeMeantAreTakenFromTheEnvironment)
{
    const std::string home = EnvironmentValue("HOME");
    const std::string temporary = EnvironmentValue("TMPDIR");
    setenv("HOME", "/home/me", 1);
    setenv("XDG_DATA_HOME", "/data", 1);
    EXPECT_EQ(UserDataFolder(), "/data/tessarine-cove");
    setenv("XDG_DATA_HOME", "data", 1);
    EXPECT_EQ(UserDataFolder(), "/home/me/.local/share/tessarine-cove");
    setenv("HOME", "me", 1);
    EXPECT_TRUE(UserDataFolder().is_absolute());
    setenv("TMPDIR", "/no/such/folder", 1);
    EXPECT_TRUE(std::filesystem::exists(TemporaryFolder().Path()));

    unsetenv("XDG_DATA_HOME");
    setenv("HOME", home.c_str(), 1);
    temporary.empty() ? unsetenv("TMPDIR") : setenv("TMPDIR", temporary.c_str(), 1);
}
