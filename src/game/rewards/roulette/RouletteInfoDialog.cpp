#include "game/rewards/roulette/RouletteInfoDialog.h"

#include "engine/layout/LineGroup.h"
#include "game/analytics/AppAnalytics.h"
#include "game/rewards/roulette/RouletteController.h"
#include "game/rewards/roulette/RouletteSlotView.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/texts/LocalizationUtils.h"

#include <algorithm>
#include <string>
#include <vector>

RouletteInfoDialog& RouletteInfoDialog::Build(Node& parent)
{
    auto& dialog = AddDialog<RouletteInfoDialog>(parent, {.Title = "Roulette.Chances.Title", .Height = 1208});
    dialog._itemsParent = dialog.Panel().AddNode("Chances", Place::Fill(80, DialogHeadHeight + 16, 80, 48));
    dialog._itemsParent->Add<VerticalGroup>(LineSettings{.Align = {0.5f, 0}});
    return dialog;
}

void RouletteInfoDialog::OnSetup()
{
    std::vector<RouletteRewardInfo> rewards = _controller->RewardsModel();
    std::ranges::stable_sort(rewards, std::greater(), &RouletteRewardInfo::Chance);
    for (const RouletteRewardInfo& reward : rewards)
        GetNode().GetScene().Create<RouletteInfoItemView>(
            *_itemsParent, reward, _texts->WithDecimalSign(Format("{0}%", reward.Chance)));
    _analytics->TrackOpenRouletteChanceDialog();
}
