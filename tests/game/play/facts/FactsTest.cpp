#include "base/random/Random.h"
#include "base/text/Letters.h"
#include "engine/resources/TextResources.h"
#include "game/analytics/RecordedReports.h"
#include "game/levels/LevelInfoFactory.h"
#include "game/play/facts/FactInfoDialogController.h"
#include "game/play/facts/MainLevelFactView.h"
#include "game/play/PlayFixture.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PacksConfig.h"
#include "kit/texts/LocalizationUtils.h"

#include <set>

namespace
{
class FactsTest : public PlayFixture
{
protected:
    int Count(const std::string& event) { return Get<RecordedReports>().Count(event); }
};
}

TEST(FactChoiceTest, TheLastLevelOfAPackShowsAFactOfTheNextPack)
{
    const PacksConfig packs({{10, "", {}}, {20, "", {}}, {30, "", {}}});
    Random random(1);
    EXPECT_EQ(CreateFactViewInfo(packs, 3, random), (MainLevelFactViewInfo{3, 0}));
    EXPECT_EQ(CreateFactViewInfo(packs, 9, random), (MainLevelFactViewInfo{0, 1}));
    EXPECT_EQ(CreateFactViewInfo(packs, 58, random), (MainLevelFactViewInfo{28, 2}));
    std::set<int> seen;
    for (int i = 0; i < 50; ++i)
        seen.insert(CreateFactViewInfo(packs, 59 + i, random).PackId);
    EXPECT_EQ(seen.size(), 3);
}

TEST(FactTextTest, LongFactsEndBetweenWords)
{
    std::string text;
    for (int i = 0; i < 60; ++i)
        text += "ü234 ";
    EXPECT_EQ(FactView::CreateShortFactMessage("A short one", "…"), "A short one");
    EXPECT_EQ(CountCharacters(FactView::CreateShortFactMessage(text, "…")), 165);
    const std::string word(300, 'x');
    EXPECT_EQ(FactView::CreateShortFactMessage(word, "…"), word);
}

TEST_F(FactsTest, ListsAreTrimmedAndRepeat)
{
    Game->Services().Get<TextResources>().Set(
        "Texts/de", R"({".casesSelectionPattern": ".*", "Facts.Pack_0": "One. \n\n Two...\nThree"})");
    Get<LocalizationUtils>().SetLocaleName("de");
    const MainLevelFactsList facts(Get<LocalizationUtils>());
    EXPECT_EQ(facts.LoadFactsByPackId(0), (std::vector<std::string>{"One", "Two", "Three"}));
    EXPECT_EQ(facts.GetFact({3, 0}), "One");
    EXPECT_EQ(facts.GetFact({0, 99}), "");
}

TEST_F(FactsTest, TheCardKeepsTheNameOfTheCompletedPack)
{
    const int lastOfPack2 = 69;
    OpenLevel();
    auto& card = *Game->CurrentStage()->Nodes.Root().FindInSubtree<MainLevelFactView>();
    card.InitializeView(*Get<LevelInfoFactory>().CreateMain(lastOfPack2));
    const auto labels = card.GetNode().FindAllInSubtree<Label>();
    EXPECT_EQ(labels.at(0)->Text(), Get<LocalizationUtils>().LocalizedString("Pack2.Title"));
    const std::string fact = MainLevelFactsList(Get<LocalizationUtils>()).GetFact({0, 3});
    EXPECT_EQ(labels.at(1)->Text().substr(0, 40), fact.substr(0, 40));
}

TEST_F(FactsTest, AFactIsRatedOnce)
{
    Player().TotalLevelId = 57;
    OpenLevel();
    for (const std::string& word : std::vector(Words()))
        Select(word);
    Run(8);
    auto& card = *Game->CurrentStage()->Nodes.Root().FindInSubtree<MainLevelFactView>();
    ASSERT_TRUE(card.IsEnabled());
    for (int i = 0; i < 2; ++i)
    {
        card.OnExpandAction();
        Run(1);
        auto& dialog = *Get<DialogsManager>().GetDialog<FactInfoDialogController>();
        dialog.Rate(true);
        dialog.Rate(false);
        Run(1);
        dialog.CloseDialog();
        Run(1);
    }
    EXPECT_EQ(Count("fact_open"), 2);
    EXPECT_EQ(Count("fact_rating"), 1);
}
