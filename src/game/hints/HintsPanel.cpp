#include "game/hints/HintsPanel.h"

#include "game/hints/hand/HintCursorMechanicController.h"
#include "game/hints/hand/RVHintMecanicController.h"
#include "game/hints/HintButtonView.h"
#include "game/hints/HintController.h"
#include "game/hints/ItemToHintTypeAdapter.h"
#include "game/hints/offers/RewardedVideoHintController.h"
#include "game/hints/usage/HintStrategiesFactory.h"
#include "game/hints/usage/HintUsageResolver.h"

namespace
{
// The place of a button in one of three rows; side is -1 for the left of the wheel and 1 for the right.
Place BesideWheel(float side, size_t row)
{
    return {{0.5f, 1}, {0.5f, 1}, {0.5f, 0.5f}, {side * 432, -120 - 240 * float(row)}, {120, 120}};
}
}

void InstallHints(Container& services, Node& controls, CoinCountView& coins)
{
    services.Bind<CharactersHintStrategy::Factory>();
    services.Bind<UserChooseHint::Factory>();
    services.Bind<HintStrategiesFactory, IHintStrategiesFactory>();
    services.Bind<HintUsageResolver, IHintUsageResolver, IHintStrategiesService>();
    services.Bind<RVHintMecanicController>();

    Node& root = controls.AddNode("Helpers");
    std::vector<Ref<HintButtonView>> buttons;
    std::map<HintType, Ref<Node>> targets;
    for (const ItemType item : {ItemType::Hint1, ItemType::Hint2, ItemType::Hint3})
    {
        auto& button = HintButtonView::Build(root, BesideWheel(1, buttons.size()), item);
        buttons.emplace_back(button);
        targets[ItemToHintTypeAdapter::Convert(item)] = button.Content();
    }
    services.BindInstance(root.Add<HintController>(buttons, coins));

    auto& video = RewardedVideoHintController::Build(root, BesideWheel(-1, 1), coins);
    targets[HintType::ByRewardVideo] = video.GetNode().FindNode("VideoHintButton");
    services.BindInstance(root.AddNode("Hand").Add<HintCursorMechanicController>(targets, video));
}
