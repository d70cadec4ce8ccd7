#include "engine/preferences/Preferences.h"
#include "base/files/TemporaryFolder.h"
#include "base/files/WholeFile.h"
#include "base/log/ExceptionLog.h"
#include "engine/preferences/PreferencesFile.h"

#include <gtest/gtest.h>
#include <limits>
#include <unistd.h>

namespace
{
class PreferencesTest : public testing::Test
{
protected:
    ~PreferencesTest() override { ExceptionLog::Clear(); }

    const TemporaryFolder _folder;
    const std::filesystem::path _file = _folder.Path() / "player" / "preferences";
};
}

TEST_F(PreferencesTest, KeepsOneValueOfOneKindPerKey)
{
    Preferences preferences;
    preferences.SetInt("a", 5);
    EXPECT_EQ(preferences.GetInt("a"), 5);
    EXPECT_EQ(preferences.GetString("a", "none"), "none");
    EXPECT_EQ(preferences.GetFloat("a", 1.5f), 1.5f);
    preferences.SetString("a", "text");
    EXPECT_EQ(preferences.GetInt("a", -1), -1);
    EXPECT_EQ(preferences.GetString("a"), "text");
    preferences.DeleteKey("a");
    EXPECT_FALSE(preferences.HasKey("a"));
}

TEST_F(PreferencesTest, ReadsBackWhatWasFlushedAndNothingElse)
{
    const std::string odd("tab\t line\n back\\n \0 zero Привіт", 37);
    Preferences preferences(_file);
    preferences.SetInt("min", std::numeric_limits<int32_t>::min());
    preferences.SetFloat("third", 1.0f / 3);
    preferences.SetFloat("endless", std::numeric_limits<float>::infinity());
    preferences.SetString("odd\tkey\n", odd);
    preferences.SetString("empty", "");
    preferences.SetString("end", "0");
    preferences.Flush();
    preferences.SetInt("late", 1);

    const Preferences again(_file);
    EXPECT_EQ(again.Values().size(), 6u);
    EXPECT_EQ(again.GetInt("min"), std::numeric_limits<int32_t>::min());
    EXPECT_EQ(again.GetFloat("third"), 1.0f / 3);
    EXPECT_EQ(again.GetFloat("endless"), std::numeric_limits<float>::infinity());
    EXPECT_EQ(again.GetString("odd\tkey\n"), odd);
    EXPECT_TRUE(again.HasKey("empty"));
    const auto others = std::filesystem::perms::group_all | std::filesystem::perms::others_all;
    EXPECT_EQ(std::filesystem::status(_file).permissions() & others, std::filesystem::perms::none);
}

// Wherever the file is cut off or damaged, the player comes back with the state before the last change.
TEST_F(PreferencesTest, FallsBackToTheLastGoodCopy)
{
    {
        Preferences preferences(_file);
        preferences.SetString("name", "Mia");
        preferences.SetInt("coins", 100);
        preferences.Flush();
        preferences.SetString("name", "Ann");
        preferences.Flush();
    }
    const std::string good = *ReadWholeFile(_file);
    std::string damaged = good;
    damaged[good.find("100")] = '9';
    std::vector<std::string> broken{damaged, good + "x", std::string(good.size(), '\0')};
    for (size_t length = 0; length < good.size(); ++length)
        broken.push_back(good.substr(0, length));

    for (const std::string& text : broken)
    {
        ExceptionLog::Clear();
        WriteWholeFile(_file, text);
        const Preferences preferences(_file);
        EXPECT_EQ(preferences.GetInt("coins"), 100) << text;
        EXPECT_EQ(preferences.GetString("name"), "Mia") << text;
        EXPECT_EQ(ReadWholeFile(_file.string() + ".broken"), text);
        EXPECT_EQ(ExceptionLog::Entries().size(), 1u);
    }
}

TEST_F(PreferencesTest, ReadsWhatIsLeftWhenBothCopiesAreBroken)
{
    constexpr std::string_view damaged("coins\tint\t250\nlevel\tint\tx7\n\0\nname\ttext\tMia\nmusic\tint\t", 53);
    WriteWholeFile(_folder.Path() / "data", damaged);
    WriteWholeFile(_folder.Path() / "data.last", "coins\tint\t200\nlevel\tint\t6\n");
    const Preferences preferences(_folder.Path() / "data");
    EXPECT_EQ(preferences.GetInt("coins"), 250);
    EXPECT_EQ(preferences.GetInt("level"), 6);
    EXPECT_EQ(preferences.GetString("name"), "Mia");
    EXPECT_FALSE(preferences.HasKey("music"));
}

TEST_F(PreferencesTest, AsksAgainWhenTheDiskRefused)
{
    WriteWholeFile(_folder.Path() / "player", "a file where the folder should be");
    Preferences preferences(_file);
    preferences.SetInt("coins", 7);
    preferences.Flush();
    preferences.Flush();
    EXPECT_TRUE(preferences.IsDirty());
    EXPECT_EQ(ExceptionLog::Entries().size(), 1u);

    std::filesystem::remove(_folder.Path() / "player");
    preferences.Flush();
    EXPECT_FALSE(preferences.IsDirty());
    EXPECT_EQ(Preferences(_file).GetInt("coins"), 7);
}

// A thread writes what has to survive a power cut. It may be busy with an older state when the game pauses or ends.
TEST_F(PreferencesTest, LeavesTheNewestStateOnTheDisk)
{
    {
        Preferences preferences(_file, Survives::PowerCut);
        for (int i = 1; i <= 100; ++i)
        {
            preferences.SetInt("coins", i);
            preferences.Flush();
        }
        preferences.WaitForDisk();
        EXPECT_EQ(Preferences(_file).GetInt("coins"), 100);
        preferences.SetInt("coins", 101);
        preferences.Flush();
        preferences.SetInt("coins", 102);
        preferences.Flush();
    }
    EXPECT_EQ(Preferences(_file).GetInt("coins"), 102);
}

TEST_F(PreferencesTest, LeavesAFileAloneThatItMayNotRead)
{
    PreferencesFile(_file).Save({{"coins", 100}});
    std::filesystem::permissions(_file.parent_path(), std::filesystem::perms::all);
    std::filesystem::permissions(_file, std::filesystem::perms::none);
    // The folders above may be closed to other users.
    const auto before = std::filesystem::current_path();
    std::filesystem::current_path(_file.parent_path());
    // The administrator may read everything; "nobody" may not.
    const bool isRoot = geteuid() == 0;
    ASSERT_TRUE(!isRoot || seteuid(65534) == 0);
    EXPECT_THROW(PreferencesFile(_file.filename()).Load(), std::runtime_error);
    ASSERT_TRUE(!isRoot || seteuid(0) == 0);
    std::filesystem::current_path(before);
    std::filesystem::permissions(_file, std::filesystem::perms::owner_all);
    EXPECT_EQ(Preferences(_file).GetInt("coins"), 100);
}
