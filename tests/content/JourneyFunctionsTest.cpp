#include "app/journeys/JourneyWorld.h"
#include "base/files/WholeFile.h"
#include "engine/journeys/GeneralJourneyFunctions.h"
#include "SourceFolder.h"

#include <gtest/gtest.h>

TEST(JourneyFunctionsTest, AllOfThemAreListed)
{
    const auto top = SourceFolder();
    const std::string list = ReadWholeFile(top / "docs/journeys.md").value();
    JourneyWorld world;
    JourneyFunctions functions;
    AddGeneralJourneyFunctions(functions, {});
    world.AddJourneyFunctions(functions);
    for (const auto& [name, function] : functions.All())
        EXPECT_NE(std::min(list.find("`" + name + "("), list.find("`" + name + "{")), list.npos)
            << "docs/journeys.md does not list " << name;
}
