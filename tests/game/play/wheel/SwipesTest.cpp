#include "game/play/PlayFixture.h"
#include "game/play/wheel/CombineCharacterController.h"

// The finger on the wheel of the real game.
TEST_F(PlayFixture, SwipesBringTheirLettersToTheBoard)
{
    Player().TotalLevelId = 30;
    OpenLevel();
    PointerInput& finger = Game->Pointer();
    for (const auto& row : Get<WordsListController>().Words())
    {
        const auto way = Get<CombineCharacterController>().GetTutorialPath(row->GetWord());
        finger.Down(way.front());
        for (const Vec2 place : way)
            finger.Move(place);
        finger.Up(way.back());
        Run(0.06);
        EXPECT_TRUE(row->IsGuessed()) << "it counts before it is seen";
        EXPECT_FALSE(row->Characters()[0]->IsCharacterShown());
        Run(0.5);
        for (const auto& letter : row->Characters())
            EXPECT_TRUE(letter->IsCharacterShown());
    }
}
