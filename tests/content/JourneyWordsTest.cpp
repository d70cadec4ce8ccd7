#include "app/journeys/JourneyWorld.h"
#include "base/files/WholeFile.h"
#include "engine/journeys/GeneralWords.h"
#include "SourceFolder.h"

#include <gtest/gtest.h>

TEST(JourneyWordsTest, AllOfThemAreListed)
{
    const auto top = SourceFolder();
    const std::string list = ReadWholeFile(top / "docs/journeys.md").value();
    JourneyWorld world;
    JourneyWords words;
    AddGeneralWords(words, {});
    world.AddWords(words);
    for (const auto& [name, word] : words.All())
        EXPECT_NE(std::min(list.find("`" + name + "("), list.find("`" + name + "{")), list.npos) << name;
}
