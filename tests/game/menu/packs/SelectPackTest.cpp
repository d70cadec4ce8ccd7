#include "game/menu/packs/PackItemView.h"
#include "game/menu/packs/SelectPackController.h"
#include "game/play/PlayFixture.h"

using SelectPackTest = PlayFixture;

TEST_F(SelectPackTest, EachPackTellsHowFarThePlayerIs)
{
    Scene& scene = Game->CurrentStage()->Nodes;
    auto& packs = scene.Create<SelectPackController>(scene.Root());
    const auto textOf = [&](size_t pack)
    {
        std::string text;
        for (const Label* label :
             packs.GetNode().FindAllBelow<PackItemView>().at(pack)->GetNode().FindAllBelow<Label>())
            text += label->Text() + "|";
        return text;
    };
    Player().TotalLevelId = 15;
    packs.OnSetup();
    EXPECT_EQ(textOf(0), "Starfish Beach|10/10|");
    EXPECT_EQ(textOf(1), "Nautilus Reef|5/20|");
    EXPECT_EQ(textOf(9), "Whelk Island|0/200|");
    const auto opacityOf = [&](size_t pack)
    { return packs.GetNode().FindAllBelow<PackItemView>().at(pack)->GetNode().FindNode("Content")->Opacity(); };
    EXPECT_EQ(opacityOf(1), 1);
    EXPECT_EQ(opacityOf(9), 0);

    Player().TotalLevelId = 1011;
    packs.OnSetup();
    EXPECT_EQ(textOf(9), "Whelk Island|12.00 km|");
}
