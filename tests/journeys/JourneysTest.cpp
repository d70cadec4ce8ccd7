#include "app/journeys/JourneyWorld.h"
#include "engine/journeys/Journey.h"
#include "engine/resources/ResourceFolder.h"

#include <algorithm>
#include <gtest/gtest.h>

namespace
{
// All scripts in this folder and below, without their extension. Those in the folder "way" are only loaded by others.
std::vector<std::string> FindScripts()
{
    std::vector<std::string> names;
    const auto top = ResourceFolder() / "journeys";
    for (const auto& file : std::filesystem::recursive_directory_iterator(top))
        if (file.path().extension() == ".lua" && file.path().parent_path().filename() != "way")
            names.push_back(file.path().lexically_relative(top).replace_extension());
    std::sort(names.begin(), names.end());
    return names;
}

// Each script is a separate test. Its pictures are saved in the folder "pictures-of-journeys" beside the program.
class JourneysTest : public testing::TestWithParam<std::string>
{
};
}

TEST_P(JourneysTest, Ends)
{
    const auto pictures =
        ResourceFolder().parent_path() / "pictures-of-journeys" / std::filesystem::path(GetParam()).filename();
    std::filesystem::create_directories(pictures);
    // The folder itself stays, because another run of the tests may be using it.
    std::error_code ignored;
    for (const auto& old : std::filesystem::directory_iterator(pictures))
        std::filesystem::remove_all(old, ignored);
    JourneyWorld world;
    for (const std::string& failure :
         Journey(world, ResourceFolder() / "journeys" / (GetParam() + ".lua"), pictures).Play())
        ADD_FAILURE() << failure;
}

INSTANTIATE_TEST_SUITE_P(
    All, JourneysTest, testing::ValuesIn(FindScripts()),
    [](const auto& test)
    {
        std::string name = std::filesystem::path(test.param).filename();
        std::replace_if(name.begin(), name.end(), [](unsigned char letter) { return !std::isalnum(letter); }, '_');
        return name;
    });
