#include "game/play/PlayFixture.h"

namespace
{
class LevelPlayTest : public PlayFixture
{
};
}

TEST_F(LevelPlayTest, OneLevelLeadsToTheNext)
{
    OpenLevel();
    for (int level = 0; level < 3; ++level)
    {
        ASSERT_EQ(Levels().Level()->TotalLevelId, level);
        EXPECT_EQ(Get<InputController>().DescribeLockers(), std::vector<std::string>());
        for (const std::string& word : std::vector(Words()))
            EXPECT_EQ(Select(word), SelectWordResult::Found);
        Run(4);
    }
    EXPECT_EQ(Player().TotalLevelId, 3);
}
