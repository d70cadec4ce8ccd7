#include "game/play/PlayFixture.h"
#include "game/play/wheel/CombineCharacterController.h"

namespace
{
// The positions of all visible nodes.
std::map<const Node*, Vec2> FindPlaces(const Node& root)
{
    std::map<const Node*, Vec2> places;
    for (const auto& node : root.Children())
        if (node->IsActive() && node->Name() != "Strip" && node->Name() != "LevelScenery")
        {
            places[node.get()] = node->WorldPosition();
            places.merge(FindPlaces(*node));
        }
    return places;
}
}

TEST_F(PlayFixture, NothingJumpsWhenTheFirstLetterIsTouched)
{
    // Otherwise their tutorials would open.
    for (const char* element : {"GameScreenShuffleButton", "Roulette", "RewardRoad"})
        Player().IsGameElementTutorialShown(element) = true;
    for (const Vec2 size : {Vec2{1080, 1920}, {1080, 2520}, {1440, 1920}})
    {
        Game->SetWindowSize(size);
        Player().TotalLevelId = 30;
        OpenLevel();
        const Node& panel = *Game->CurrentStage()->Nodes.Root().FindNode("GamePanel");
        const auto before = FindPlaces(panel);
        const Vec2 letter = Get<CombineCharacterController>().GetTutorialPath(Words().front()).front();
        Game->Pointer().Down(letter);
        Run(0.5);
        const auto after = FindPlaces(panel);
        for (const auto& [node, place] : before)
            if (const auto now = after.find(node); now != after.end())
                EXPECT_LT((now->second - place).Length(), 0.5f) << node->Name() << " in " << size.X << " x " << size.Y;
        Game->Pointer().Up(letter);
        Run(0.5);
        Levels().OnBack();
        Run(1);
    }
}
