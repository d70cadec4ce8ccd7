#include "game/rewards/calendar/classic/CalendarRewardConfirmationView.h"

#include "game/advertising/rewarded/AddVideoButton.h"
#include "game/advertising/rewarded/RewardVideoButton.h"
#include "game/rewards/calendar/CalendarTile.h"

CalendarRewardConfirmationView& CalendarRewardConfirmationView::Build(Node& parent, const Place& place)
{
    Node& root = parent.AddNode("Confirmation", place);
    auto& view = root.Add<CalendarRewardConfirmationView>();
    const auto addGoods = [&](float top, Color background) -> ElementItemsRow&
    {
        Node& tile = AddImage(root, Place::Top({680, 212}, top), "panels/plain", background).GetNode();
        return ElementItemsRow::Build(tile, Place::Fill(), 4, 128);
    };

    view._infoText = AddParagraph(root, Place::TopRow(112, 0, 40, 40));
    view._baseItems = addGoods(128, Colors::TileClosed);
    AddImage(root, Place::Top({64, 64}, 348), "glyphs/arrow-down", Colors::Violet);
    view._bonusItems = addGoods(420, Colors::TileEvent);

    view._videoButton = AddVideoButton(
        root, Place::Bottom({680, 136}, 152), "Reward.Bonus.Watch", RewardedPlacements::CalendarReward,
        DialogNotificationScreen::DialogScreen, {.Name = "BonusButton"});
    view._continueButton =
        AddButton(root, Place::Bottom({680, 120}), Paper, "Reward.Collect", {.Name = "CollectButton"});
    return view;
}

void CalendarRewardConfirmationView::OnSetup(const CalendarDayRewardConfig& reward, int multiplier)
{
    SetText(*_infoText, {"CalendarReward.Confirmation.Text", "×" + std::to_string(multiplier)});
    _baseItems->Setup(reward.Rewards);
    _bonusItems->Setup(reward.Times(multiplier).Rewards);
}
