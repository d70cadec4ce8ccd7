#include "game/aquarium/AquariumPlayerSettings.h"

#include "base/log/ExceptionLog.h"
#include "engine/resources/TextResources.h"
#include "game/aquarium/AquariumsMetaInfo.h"
#include "game/aquarium/progress/AquariumProgressController.h"

#include <gtest/gtest.h>

namespace
{
using ItemIds = std::vector<std::string>;

class AquariumPlayerSettingsTest : public testing::Test
{
protected:
    static const TextResources& WithCatalogue(TextResources& texts)
    {
        texts.Set("Configs/AquariumSettings", R"([{"aquariumId":"Italy","items":[
            {"itemId":"first","cost":1},{"itemId":"a","cost":30},{"itemId":"b","cost":40},{"itemId":"later","cost":1}]},
            {"aquariumId":"Farm","items":[{"itemId":"cow","cost":5}]}])");
        return texts;
    }

    ItemIds Offers() const
    {
        ItemIds ids;
        for (const AquariumItemInfo& item : _player.GetShopItems(_aquariums.Aquariums[0]))
            ids.push_back(item.ItemId);
        return ids;
    }

    TextResources _texts;
    const AquariumsMetaInfo _aquariums{WithCatalogue(_texts)};
    Preferences _saved;
    AquariumPlayerSettings _player{_saved, _aquariums};
};
}

TEST_F(AquariumPlayerSettingsTest, CountsWhatTheShellsCanPayFor)
{
    _player.UnlockItem(AquariumId::Italy, "first");
    for (const auto& [shells, count] : {std::pair{29, 0}, {50, 1}, {70, 2}, {500, 2}})
    {
        _player.SetShellsCount(shells);
        EXPECT_EQ(_player.AquariumAvailableItemsTotalCount, count) << shells << " shells";
    }
}

TEST_F(AquariumPlayerSettingsTest, OffersNothingThatIsBoughtUnknownOrThereAlready)
{
    _player.SaveAquariumState(AquariumId::Italy, {"first"});
    const std::pair<const char*, ItemIds> cases[] = {
        {R"({"Italy":["later","b","a"]})", {"later", "b"}},
        {R"({"Italy":["b"]})", {"b", "a"}},
        {R"({"Italy":["b","b","first","gone","later"],"Atlantis":["x"]})", {"b", "later"}},
        {"{broken", {"a", "b"}},
    };
    for (const auto& [stored, offers] : cases)
    {
        _saved.SetString("AquariumItemsQueue", stored);
        EXPECT_EQ(Offers(), offers) << stored;
    }
    ExceptionLog::Clear();
}

TEST_F(AquariumPlayerSettingsTest, ACopyFromTheCloudReplacesAquariumsAndOffers)
{
    _player.UpdateItemsQueue();
    _player.SetSnapshot({12, 7, 1, {{"Italy", {"a", "first", "later"}}, {"Atlantis", {"x"}}}});
    EXPECT_EQ(Offers(), ItemIds{"b"});
    EXPECT_EQ(_player.CurrentAquarium().AquariumId, AquariumId::Farm);

    const AquariumsSnapshot copy = _player.GetSnapshot();
    EXPECT_EQ(copy.Shells, 12);
    EXPECT_EQ(copy.CurrentAquariumIndex, 7);
    EXPECT_EQ(copy.Aquariums.Count(), 10u);
    EXPECT_EQ(copy.Aquariums.At("Italy"), (ItemIds{"a", "first", "later"}));
}

TEST_F(AquariumPlayerSettingsTest, RemembersTheDayOfTheLastPurchase)
{
    EXPECT_FALSE(_player.GetLastItemBuyDate());
    _saved.SetString("_AquariumLastItemBuyDate", "2026-03-09");
    const DateTime day = _player.GetLastItemBuyDate().value();
    _player.SetLastItemBuyDate(day + TimeSpan::FromHours(47));
    EXPECT_EQ(_saved.GetString("_AquariumLastItemBuyDate"), "2026-03-10");
}

TEST(AquariumTargetsTest, SharesAddUpAndTheLastTargetTakesAll)
{
    using Values = std::vector<int>;
    EXPECT_EQ(AquariumProgressController::CalculateTargetsValues({0.15f, 0.35f, 0.5f}, 14), (Values{2, 6, 14}));
    EXPECT_EQ(AquariumProgressController::CalculateTargetsValues({0.3f, 0.3f, 1}, 12), (Values{3, 6, 12}));
    EXPECT_EQ(AquariumProgressController::CalculateTargetsValues({0.9f, 5, 0}, 10), (Values{9, 10, 10}));
    EXPECT_EQ(AquariumProgressController::CalculateTargetsValues({}, 10), Values());
}
